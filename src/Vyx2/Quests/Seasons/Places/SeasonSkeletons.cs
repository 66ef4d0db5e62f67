using Engine.Skeletons;

namespace Vyx2.Quests.Seasons;

internal static class SeasonSkeletons
{
    /// <summary>Lets go of all that the character did, and then repeats the animation.</summary>
    public static async Task PlayFromStart(this SkeletonAnimator character, string animation, CancellationToken token)
    {
        character.Tracks.SetEmptyAnimations();
        await App.Loop.NextFrame(token);
        await App.Loop.NextFrame(token);
        character.Tracks.SetAnimation(0, animation, loop: true);
    }
}
