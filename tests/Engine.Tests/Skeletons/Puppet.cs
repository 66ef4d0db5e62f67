using Engine.Drawing;
using Engine.Skeletons;

namespace Engine.Tests;

/// <summary>A trunk with one arm that hangs from height 100 and bends at 50, and white things for it to wear.</summary>
internal static class Puppet
{
    public static SkeletalJsonAsset Body => new(
        new SkeletonFile
        {
            Layers = ["shirt", "coat", "shirt.arm"],
            Bones = [new("root", null, 0, 0), new("arm", "root", 0, 100), new("forearm", "arm", 0, 50)],
            Slots = [new("trunk", "root"), new("eye", "root") { Group = "eye" }, new("arm", "arm") { Shape = new SlotShape { Joints = [new("forearm", 54, 46)] } }],
            SlotGroups = [new("eye", ["open", "closed"])],
        },
        "puppet");

    public static SlotData Layer(string layer, string after) => new($"{layer}.{after}", after == "arm" ? "arm" : "root") { After = after, Layer = layer };

    /// <summary>Each slot gets a strip 20 wide and 100 high; in a group, only for the state "open".</summary>
    public static SkeletalJsonAsset AddOn(SlotData[] slots, params BoneData[] bones)
    {
        var white = new Texture(20, 100);
        white.SetPixels([.. Enumerable.Repeat(Color.White, 2000)]);
        var strips = slots.Select(slot => new AttachmentData(slot.Name, slot.Group is null ? Attachment.DefaultName : "open", [-10, 0, 20, 100], [0, 0, 20, 100]));
        var file = new SkeletonFile { Bones = bones, Slots = slots, SlotGroups = [], Skins = [new(["default"], [.. strips])], Picture = white.EncodePng() };
        return new SkeletalJsonAsset(SkeletonFile.Read(file.Write()), "add-on");
    }

    public static SkeletalAddedData Wear(this Skeleton skeleton, SlotData slot, Color color)
    {
        var added = skeleton.Merge(AddOn([slot]));
        added.Skin!.FindAll(slot.Name).Single().Color = color;
        (skeleton.Skin ??= new Skin("worn")).Append(added.Skin);
        return added;
    }

    /// <summary>Turns a bone evenly from 0 within a second.</summary>
    public static SkeletonClip Turn(string bone, float degrees) => new($"turn {bone}", 1f) { Bones = [new(bone, BoneChannel.Rotation, [0f, 1f], [0f, degrees])] };
}
