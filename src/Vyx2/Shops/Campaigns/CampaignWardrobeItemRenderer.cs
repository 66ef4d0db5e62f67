using Engine.Tweens;
using Engine.UI;
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The cell of a campaign item. A click takes the item off the avatar, and the next click puts it on again.</summary>
public sealed class CampaignWardrobeItemRenderer : GenericItemRenderer
{
    private const float FadeSeconds = 0.25f;

    private Tween? fade;

    public event Action<VYXItemRelation>? ClickedColorPickerButton;

    public event Action<VYXItemRelation>? ClickedFaceAdjustmentButton;

    public event Action<VYXItemRelation, bool>? ItemToggleValueChanged;

    public event Action<VYXItemRelation>? ItemColorChanged;

    public VYXItemRelation ItemRelation => (VYXItemRelation)Model!;

    public bool IsOn { get; private set; } = true;

    [Authored]
    private Button ColorPickerButton { get; set; } = null!;

    [Authored]
    private Button FaceAdjustmentsButton { get; set; } = null!;

    [Authored]
    private SceneObject OwnedMark { get; set; } = null!;

    [Authored]
    private Button MainItemButton { get; set; } = null!;

    public void ResetItemState() => ToggleImageAlpha(true);

    public void ToggleImageAlpha(bool isOn)
    {
        IsOn = isOn;
        fade?.Kill();
        fade = ContentSnapshot.Get<CanvasGroup>()!.TweenAlpha(isOn ? 1f : 0.5f, FadeSeconds);
    }

    /// <summary>Marks an item that the player already owns. He gets no new copy, so there is nothing to colour or adjust.</summary>
    public void MarkAsOwned()
    {
        OwnedMark.SetActive(true);
        ColorPickerButton.SceneObject.SetActive(false);
        FaceAdjustmentsButton.SceneObject.SetActive(false);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        MainItemButton.Clicked.Add(Toggle);
        ColorPickerButton.Clicked.Add(() => Edit(ClickedColorPickerButton));
        FaceAdjustmentsButton.Clicked.Add(() => Edit(ClickedFaceAdjustmentButton));
    }

    protected override void Render()
    {
        base.Render();
        SceneObject.Name = ItemRelation.ItemId!;
        ColorPickerButton.SceneObject.SetActive(ItemRelation.IsColorable());
        FaceAdjustmentsButton.SceneObject.SetActive(ItemRelation is IVyxAvatarSizableItem);
        ResetItemState();
    }

    protected override void OnColorsChanged(IContentWithColors payload)
    {
        base.OnColorsChanged(payload);
        ItemColorChanged?.Invoke(ItemRelation);
    }

    protected override void OnDestroyed()
    {
        fade?.Kill();
        base.OnDestroyed();
    }

    private void Toggle()
    {
        ToggleImageAlpha(!IsOn);
        ItemToggleValueChanged?.Invoke(ItemRelation, IsOn);
    }

    /// <summary>Opens an editor for the item, and puts the item on the avatar so that the player sees his changes.</summary>
    private void Edit(Action<VYXItemRelation>? openEditor)
    {
        openEditor?.Invoke(ItemRelation);
        if (!IsOn)
            Toggle();
    }
}
