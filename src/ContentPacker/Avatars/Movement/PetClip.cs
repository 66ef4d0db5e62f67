using System.Text.Json;
using Engine.Skeletons;

namespace ContentPacker.Avatars;

/// <summary>
/// Turns the poses of a pet into timelines. A pose gives each slot that it names a state, or a turn and an offset to the right and up.
/// </summary>
internal static class PetClip
{
    public static SkeletonClip Of(Script script, SkeletonFile pet)
    {
        var clip = new ClipWriter(script);
        foreach (var part in script.NamedParts)
        {
            if (pet.Bones.All(bone => bone.Name != part))
                throw script.Refuse($"the pet has no \"{part}\", only {string.Join(", ", pet.Bones.Select(bone => bone.Name))}.");

            if (pet.SlotGroups?.FirstOrDefault(group => group.Name == part) is { } group && clip.Read(part, false, value => value.ValueKind == JsonValueKind.String).Contains(true))
            {
                clip.Switch(part, clip.States(part, group.States));
                continue;
            }

            foreach (var (channel, curve) in ((BoneChannel[])[BoneChannel.Rotation, BoneChannel.X, BoneChannel.Y]).Zip(clip.Curves(part, 3)))
                clip.Key(part, curve, channel);
        }

        return clip.ToClip();
    }
}
