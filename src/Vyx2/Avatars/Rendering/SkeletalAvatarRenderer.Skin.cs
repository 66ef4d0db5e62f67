using Engine.Skeletons;
using static Vyx2.Avatars.AvatarContentConstants;

namespace Vyx2.Avatars;

public sealed partial class SkeletalAvatarRenderer
{
    /// <summary>Seconds without a change after which an avatar <see cref="MergesAtRest"/>.</summary>
    private const double TimeToRest = 3;

    private PackedSkin? character;

    /// <summary>The same skin with its layers merged; null while something changes.</summary>
    private PackedSkin? merged;

    private CancellationTokenSource? building;
    private CancellationTokenSource? merging;

    /// <summary>The skins of the worn items, in the order in which they were added.</summary>
    private IEnumerable<Skin> ItemSkins => wornItems.Values.Select(item => item.SkeletalData?.Skin).OfType<Skin>();

    /// <summary>Returns the name of the body's skin. Parts below clothes for the other gender have the other gender's shape.</summary>
    public static string GetSkinName(VyxAvatarModel model)
    {
        var (own, other) = model.Gender == GenderGirl ? (GenderGirl, GenderBoy) : (GenderBoy, GenderGirl);
        var borrowed = model.GetItems().Where(item => item.HasTagId(AvatarGender.ToShopTag(other)) && !item.HasTagId(AvatarGender.ToShopTag(own)));
        var parts = string.Concat(CrossDressingSkinNameParts.Where((_, i) => borrowed.Any(item => item.HasAnyType(CrossDressingTypes[i]))));
        return parts.Length == 0 ? own : $"{own}_{other}{parts}";
    }

    /// <summary>Rebuilds the skin from the items that are worn now.</summary>
    public void RefreshSkin()
    {
        if (Model is { } model && CountToLoad == 0)
            ProcessNewSkin(model);
    }

    /// <summary>Returns the index of the item that was added last.</summary>
    public int GetItemIndex() => ItemSkins.Count() - 1;

    public IReadOnlyDictionary<AttachmentKey, Attachment> GetItemAttachments(int index) => ItemSkins.ElementAt(index).Attachments;

    /// <summary>Colours several consecutive attachments of an item, including the first and the last index.</summary>
    public void ChangeItemColorWith(Color color, int index, int stopAt, int startAt = 0) =>
        Tint(GetItemAttachments(index).Values.Take(stopAt + 1).Skip(startAt), color);

    /// <summary>Tints those parts of the worn items that cannot be coloured by the player.</summary>
    public void ChangeSkinWith(Color color) => Tint(
        ItemSkins.SelectMany(skin => skin.Attachments).Where(entry => entry.Key.Slot.Contains("nocol", StringComparison.Ordinal)).Select(entry => entry.Value),
        color);

    /// <summary>Colours one slot. Does nothing if the slot does not show skin or nails.</summary>
    public static void ChangeSkinColorWith(Color color, Skin skin, string slotName)
    {
        foreach (var (key, attachment) in skin.Attachments)
        {
            if (SlotColors.IsOfBody(slotName) && (key.Slot == slotName || key.Name == slotName))
                attachment.Color = color;
        }
    }

    private void Tint(IEnumerable<Attachment> attachments, Color color)
    {
        foreach (var attachment in attachments)
            attachment.Color = color;
        isSkinDirty = true;
    }

    private void Build(VyxAvatarModel model)
    {
        isSkinDirty = false;
        building?.Cancel();
        building = new CancellationTokenSource();
        BuildSkin(model, building.Token).Detach("Skin Error");
    }

    private async Task BuildSkin(VyxAvatarModel model, CancellationToken token)
    {
        var all = Dress(model);
        UsedBakingLastTimeUpdated = BakeSkin;
        var packed = BakeSkin
            ? await SkinPacker.BakeAsync(all, GetSkeleton(), "Baked Skin", ForCrowds ? SkinTextures.ForBake.ForCrowds() : SkinTextures.ForBake, token)
            : SkinPacker.Repack(all, "Repacked Skin", SkinTextures.ForRepack);
        character?.Dispose();
        character = packed;
        if (UsedBakingLastTimeUpdated)
        {
            foreach (var item in wornItems.Values)
                item.Dispose();
        }

        ShowLayers();
        UpdateSkin();
        meshRenderer.Enabled = true;
    }

    /// <summary>Returns the body's skin with all worn items in their present colours.</summary>
    private Skin Dress(VyxAvatarModel model)
    {
        var data = GetSkeleton().Data;
        var all = (data.FindSkin(GetSkinName(model)) ?? data.DefaultSkin!).Copy();
        foreach (var skin in ItemSkins)
            all.Append(skin);
        HairUnderHats.Flatten(all);
        SlotColors.ColorBody(all, GetSkinColors()!);
        return all;
    }

    /// <summary>Shows each layer by itself, so that its colour can change, until nothing has changed for a while.</summary>
    private void ShowLayers()
    {
        if (!MergesAtRest || Model is not { } model)
            return;

        merging?.Cancel();
        var former = merged;
        merged = null;
        ShowSkin();
        former?.Dispose();
        merging = new CancellationTokenSource();
        MergeLayers(model, merging.Token).Detach("The layers of an avatar could not be merged");
    }

    private async Task MergeLayers(VyxAvatarModel model, CancellationToken token)
    {
        await App.Loop.RealSeconds(TimeToRest, token);

        // Once the missing items have loaded, the skin is built anew, and this wait begins again.
        if (CountToLoad > 0)
            return;

        merged = await SkinPacker.BakeAsync(Dress(model), GetSkeleton(), "Merged Skin", SkinTextures.ForRepack, token);
        ShowSkin();
    }

    private void UpdateSkin()
    {
        if (character is null)
            return;

        isAnimationDirty = false;
        ShowSkin();
        SetAdjustableFaceParts();
        if (AvatarHasUpdatedSkinOnce)
            return;

        AvatarHasUpdatedSkinOnce = true;
        Receivers.Tell(SkinReady, receiver => receiver(this));
    }

    private void ShowSkin()
    {
        if ((merged ?? character)?.Skin is { } worn)
            GetSkeleton().Skin = animationController?.GetSkin() is { Count: > 0 } animated ? Combine(worn, animated) : worn;
    }

    private static Skin Combine(Skin first, Skin second)
    {
        var combined = new Skin("Combined Skin");
        combined.Append(first);
        combined.Append(second);
        return combined;
    }

    private void ColorAllSkinColorSlots()
    {
        isSkinColorDirty = false;
        if (character is null)
            return;

        SlotColors.ColorBody(character.Skin, GetSkinColors()!);
        ShowLayers();
    }
}
