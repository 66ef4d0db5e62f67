using Engine.Skeletons;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Colours a pet, or any other skeleton whose slots are named after the colour layers to which they belong.</summary>
public sealed class SkeletalPetRenderer : Component, IColorableRenderer
{
    public const string SkinName = "default";
    public const int MAX_COLORABLE_LAYERS = 5;
    public const int FIRST_COLORABLE_INDEX = 1;

    private Skin? baseSkin;
    private PackedSkin? character;

    /// <summary>This pet's own copy of the skin, which contains its colours. Changes become visible when colours are set the next time.</summary>
    [NotAuthored]
    public Skin BaseSkin
    {
        get => baseSkin ??= (Skeleton.Data.FindSkin(SkinName) ?? Skeleton.Data.DefaultSkin!).Copy();
        set
        {
            baseSkin = value;
            character?.Dispose();
            character = null;
        }
    }

    private Skeleton Skeleton => this.GetInChildren<SkeletonAnimator>(includeInactive: true)!.Skeleton;

    public void SetColors(IReadOnlyList<Color> colors)
    {
        for (var i = 0; i < colors.Count; i++)
            Paint(InLayer(i + FIRST_COLORABLE_INDEX), colors[i]);
        Show();
    }

    public void SetEntirePetColors(Color color)
    {
        Paint(BaseSkin.Attachments.Values, color);
        Show();
    }

    /// <summary>Tints the parts that belong to no colour layer.</summary>
    public void ChangePetNonColorsWith(Color color) => Paint(
        BaseSkin.Attachments.Where(entry => !entry.Key.Slot.Contains(SkeletalAvatarConstants.SlotPartColor, StringComparison.Ordinal)).Select(entry => entry.Value),
        color);

    /// <summary>Returns the colour of each layer. Layers that the pet does not have are left out.</summary>
    public List<Color> GetColorsFromSkeletonAnimation() =>
        [.. Enumerable.Range(FIRST_COLORABLE_INDEX, MAX_COLORABLE_LAYERS).SelectMany(layer => InLayer(layer).Take(1)).Select(attachment => attachment.Color)];

    protected override void OnCreated()
    {
        if (SceneObject.Get<RoomProp>()?.Model is { } prop)
            SetColors(prop.GetColors());
    }

    protected override void OnRemoved() => character?.Dispose();

    private static void Paint(IEnumerable<Attachment> attachments, Color color)
    {
        foreach (var attachment in attachments)
            attachment.Color = color;
    }

    private IEnumerable<Attachment> InLayer(int layer) =>
        BaseSkin.Attachments.Where(entry => entry.Key.Slot.Contains(SkeletalAvatarConstants.SlotPartColor + layer, StringComparison.Ordinal)).Select(entry => entry.Value);

    /// <summary>Shows the new colours. The textures do not depend on them and are packed only once, which keeps fades fast.</summary>
    private void Show()
    {
        character ??= SkinPacker.Repack(BaseSkin, "Repacked Skin", SkinTextures.ForRepack);
        foreach (var (key, attachment) in character.Skin.Attachments)
            attachment.Color = BaseSkin.Attachments[key].Color;
        Skeleton.Skin = character.Skin;
    }
}
