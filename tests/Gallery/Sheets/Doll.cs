/*
 * Puts a skeleton on the stage, merges the skins of its add-ons into one and lets the caller
 * colour and pose it by chained calls. The constructor gives the animator its asset first, since
 * the other members reach the skeleton through it. BakeForRooms swaps the skin for a baked one
 * that the doll then owns until Dispose.
 */
using Engine;
using Engine.Skeletons;
using Vyx2.Avatars;

namespace Gallery.Sheets;

/// <summary>A figure on the stage that is dressed and posed by hand.</summary>
internal sealed class Doll : IDisposable
{
    private readonly SkeletonAnimator animator = new SceneObject("doll").AddComponent<SkeletonAnimator>();
    private PackedSkin? baked;

    public Doll(SkeletalJsonAsset body, IEnumerable<SkeletalJsonAsset> addOns)
    {
        animator.Asset = body;
        animator.SceneObject.AddComponent<SkeletonRenderer>();
        // An add-on that only brings animations may have no skin, and OfType drops the null.
        foreach (var skin in addOns.Select(addOn => Skeleton.Merge(addOn).Skin).OfType<Skin>())
            Skeleton.Skin!.Append(skin);
        // Comes last because it works on the complete skin, with the hair and whatever covers it.
        HairUnderHats.Flatten(Skeleton.Skin!);
    }

    public Skeleton Skeleton => animator.Skeleton;

    public Transform Transform => animator.Transform;

    /// <summary>Colours all slots whose names begin with one text and hold another.</summary>
    public Doll Colour(string start, string part, string colour)
    {
        foreach (var (key, attachment) in Skeleton.Skin!.Attachments)
        {
            // An empty start fits each slot. A colour that cannot be parsed changes nothing and
            // raises no error.
            if (key.Slot.StartsWith(start, StringComparison.Ordinal) && key.Slot.Contains(part, StringComparison.Ordinal) && Color.TryParse(colour, out var parsed))
                attachment.Color = parsed;
        }

        return this;
    }

    public Doll WithSkin(string colour) => Colour("", "_skincol", colour);

    public Doll Pose(params (SkeletonClip Clip, float Time)[] moments)
    {
        // Forgets the pose before, so moments do not add up from call to call. Clips are then
        // applied in the order given, the later ones over the earlier.
        Skeleton.SetToSetupPose();
        foreach (var (clip, time) in moments)
            clip.Apply(Skeleton, time);
        return this;
    }

    public Doll BakeForRooms()
    {
        var bake = SkinPacker.BakeAsync(Skeleton.Skin!, Skeleton, "baked", new PackOptions(1024, Gap: 2).ForCrowds(), CancellationToken.None);
        // Turns the app's loop by hand, as nobody else does while this method waits.
        while (!bake.IsCompleted)
        {
            App.Loop.WaitForWork(TimeSpan.FromMilliseconds(5));
            App.Loop.Step(0);
        }

        // Rethrows a failure of the bake as it is, where Result would wrap it in an
        // AggregateException that SheetCommand does not catch.
        baked = bake.GetAwaiter().GetResult();
        Skeleton.Skin = baked.Skin;
        return this;
    }

    public void Dispose()
    {
        animator.SceneObject.DestroyNow();
        baked?.Dispose();
    }
}
