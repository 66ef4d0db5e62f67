using Engine.Skeletons;
using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Colours a pet, or any other skeleton whose slots are named for the layers of colour that they belong to.</summary>
public sealed class SkeletalPetRenderer : Component, IColorableRenderer
{
    public const string SkinName = "default";
    public const int MAX_COLORABLE_LAYERS = 5;
    public const int FIRST_COLORABLE_INDEX = 1;

    private Skin? baseSkin;
    private PackedSkin? character;

    /// <summary>This pet's own copy, which keeps its colours. Changes show with the next colours that are set.</summary>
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

    /// <summary>Tints what has no colour of its own.</summary>
    public void ChangePetNonColorsWith(Color color) => Paint(
        BaseSkin.Attachments.Where(entry => !entry.Key.Slot.Contains(SkeletalAvatarConstants.SlotPartColor, StringComparison.Ordinal)).Select(entry => entry.Value),
        color);

    /// <summary>Leaves out the layers that the pet does not have.</summary>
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

    /// <summary>The pictures stay the same whatever the colours, so a fade packs them only once.</summary>
    private void Show()
    {
        character ??= SkinPacker.Repack(BaseSkin, "Repacked Skin", SkinTextures.ForRepack);
        foreach (var (key, attachment) in character.Skin.Attachments)
            attachment.Color = BaseSkin.Attachments[key].Color;
        Skeleton.Skin = character.Skin;
    }
}
