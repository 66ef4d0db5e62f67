using Engine.Skeletons;

namespace Vyx2.Quests.Seasons;

internal static class SeasonSkeletons
{
    /// <summary>Stops all animations of the character, then plays one in a loop.</summary>
    public static async Task PlayFromStart(this SkeletonAnimator character, string animation, CancellationToken token)
    {
        character.Tracks.SetEmptyAnimations();
        await App.Loop.NextFrame(token);
        await App.Loop.NextFrame(token);
        character.Tracks.SetAnimation(0, animation, loop: true);
    }
}
