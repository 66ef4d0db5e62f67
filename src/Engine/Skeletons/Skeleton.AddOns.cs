namespace Engine.Skeletons;

public sealed partial class Skeleton
{
    private readonly List<SkeletalAddedData> addOns = [];

    /// <summary>Adds the bones and slots of an add-on that the skeleton lacks. Add-ons may share them and can be removed in any order.</summary>
    /// <exception cref="InvalidDataException">The add-on does not fit this skeleton, which stays unchanged.</exception>
    public SkeletalAddedData Merge(SkeletalJsonAsset addOn)
    {
        var (usedBones, usedSlots) = Add(addOn);
        var added = new SkeletalAddedData
        {
            Bones = usedBones,
            Slots = usedSlots,
            Skin = CopyOfSkins(addOn),
            SlotGroups = addOn.SlotGroups ?? [],
            Animations = addOn.Animations,
        };
        addOns.Add(added);
        return added;
    }

    /// <summary>
    /// Removes the parts of an add-on, except those that others still use. Does nothing if the
    /// add-on is not merged into this skeleton.
    /// </summary>
    public void Remove(SkeletalAddedData added)
    {
        if (!addOns.Remove(added))
            return;

        foreach (var slot in added.Slots.Where(slot => --slot.Users == 0))
        {
            slots.Remove(slot);
            slotsByName.Remove(slot.Name);
        }

        foreach (var bone in added.Bones.Where(bone => --bone.Users == 0))
        {
            bones.Remove(bone);
            bonesByName.Remove(bone.Name);
        }

        if (added.Skin is not null)
            Skin?.Remove(added.Skin);
        MarkChanged();
    }

    private static Skin? CopyOfSkins(SkeletalJsonAsset addOn)
    {
        var all = new Skin(addOn.Name);
        foreach (var skin in addOn.Skins)
            all.Append(skin);
        return all.Count > 0 ? all.Copy() : null;
    }

    private (List<Bone> Bones, List<Slot> Slots) Add(SkeletalJsonAsset asset)
    {
        CheckBones(asset);
        foreach (var group in asset.SlotGroups ?? [])
            SlotGroups.AddGroup(group.Name, group.States);

        var ownBones = asset.Bones.Select(data => FindBone(data.Name) ?? AddBone(data)).ToList();
        var usedSlots = asset.Slots.Select(data => UseSlot(data, isAddOn: asset != Data)).ToList();

        // A bone must stay as long as a slot or another bone depends on it, no matter which add-on brought it.
        var usedBones = ownBones.Concat(usedSlots.Select(slot => slot.Bone)).SelectMany(WithAncestors).Distinct().ToList();
        foreach (var bone in usedBones)
            bone.Users++;
        MarkChanged();
        return (usedBones, usedSlots);
    }

    private static IEnumerable<Bone> WithAncestors(Bone bone)
    {
        for (var at = bone; at is not null; at = at.Parent)
            yield return at;
    }

    private void CheckBones(SkeletalJsonAsset asset)
    {
        var known = bonesByName.Keys.ToHashSet();
        foreach (var bone in asset.Bones)
        {
            if (bone.Parent is not null && !known.Contains(bone.Parent))
                throw new InvalidDataException($"Parent bone not found: {bone.Parent}");
            known.Add(bone.Name);
        }

        var needed = asset.Slots.SelectMany(slot => (slot.Shape?.Joints ?? []).Concat(slot.Shape?.RightJoints ?? []).Select(joint => joint.Bone).Prepend(slot.Bone));
        if (needed.FirstOrDefault(name => !known.Contains(name)) is { } missing)
            throw new InvalidDataException($"Slot bone not found: {missing}");
    }

    private Bone AddBone(BoneData data)
    {
        var bone = new Bone(this, data, data.Parent is null ? null : bonesByName[data.Parent]);
        bones.Add(bone);
        return bonesByName[data.Name] = bone;
    }

    private Slot UseSlot(SlotData data, bool isAddOn)
    {
        var slot = FindSlot(data.Name) ?? AddSlot(data, data.After is not null ? FindSlot(data.After) : isAddOn ? slots.LastOrDefault() : null);
        (slot.Data, slot.Group) = (data, SlotGroups.Find(data.Group));
        slot.Users++;
        return slot;
    }

    private Slot AddSlot(SlotData data, Slot? after)
    {
        var slot = new Slot(this, data, bonesByName[data.Bone], after?.Anchor, LayerOrderOf(data.Layer, after?.Anchor));
        var place = after is null ? slots.Count : slots.IndexOf(after) + 1;
        while (place < slots.Count && slots[place].Anchor == after && slots[place].LayerOrder <= slot.LayerOrder)
            place++;
        slots.Insert(place, slot);
        return slotsByName[data.Name] = slot;
    }

    /// <summary>
    /// The position of a layer in the drawing order. The asset can give a layer a special
    /// position for one slot, listed as "layer.slot".
    /// </summary>
    private int LayerOrderOf(string? layer, Slot? anchor)
    {
        var layers = Data.Layers.ToList();
        var special = layers.IndexOf($"{layer}.{anchor?.Name}");
        return special >= 0 ? special : layers.IndexOf(layer ?? "");
    }
}
