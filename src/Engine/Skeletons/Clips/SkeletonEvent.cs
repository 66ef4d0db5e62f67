/*
 * AnimationTracks queues it when playback passes Time, counted within each round.
 */
namespace Engine.Skeletons;

public sealed record SkeletonEvent(float Time, string Name, string Text = "", float Number = 0f);
