/*
 * Runs the edit mode of the popup and lays out its stage for both modes. An edit button on an item
 * leads to OpenColorPicker or OpenFaceAdjustment, which both go through SetupForChanges to close
 * the previous editor and mark the new item. The done button, the picker's close action and a
 * closed face window all end in CheckValidColor, which either keeps the item in editing or starts
 * CloseAnimation. The field edited decides what Arrange shows, so it has to be set or cleared
 * before Arrange is called.
 */
using System.Numerics;
using Engine.Animation;
using Vyx2.Avatars;
using Vyx2.UI;
using Zephra.Avatars;
using Zephra.Hud;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed partial class VipItemCollectsPopup
{
    private const string ClosingClip = "Close";
    private const float ItemWidth = 256f;
    private const float Margin = 60f;

    /// <summary>The scale of an item that is the only one in the popup.</summary>
    private const float OnlyThingScale = 1.6f;

    /// <summary>
    /// Null while all items are shown; otherwise the item that is being edited.
    /// </summary>
    private VipItemCollectsRenderer? edited;
    private FaceAdjustmentWindow? faceAdjustment;
    /// <summary>
    /// The picker is opened and closed through events, so no reference to it exists and this flag
    /// is the only record that it is open.
    /// </summary>
    private bool hasColorPicker;

    private UIBase Stage => Part("pack-stage");

    private UIBase Body => Part("pack-body");

    private UIBase Side => Part("pack-side");

    private Animator Animator => Stage.Get<Animator>()!;

    protected override void OnRectChanged()
    {
        // The rect can change before the parts are loaded. Afterwards a new screen shape can move
        // the editor from beside the items to below them, or back.
        base.OnRectChanged();
        if (IsLoaded())
            Arrange();
    }

    protected override void OnDisposed()
    {
        // The event bus outlives the popup, so the colour handler has to be unbound here. The
        // renderers were opened through the UI manager and are closed one by one.
        CloseEditors();
        foreach (var renderer in renderers)
            UIUtility.CloseUiLoadable(renderer.OrNull());
        base.OnDisposed();
    }

    /// <summary>Arranges the items. An item that is being edited is shown alone, at twice its size, beside or above the editor.</summary>
    private void Arrange()
    {
        // A renderer that is still loading is skipped here; its Loaded event calls Arrange again.
        foreach (var renderer in renderers.Where(renderer => renderer.IsLoaded()))
        {
            renderer.Visible = edited is null || renderer == edited;
            renderer.SetButtonEnabled(edited is null);
        }

        foreach (var row in (UIBase[])[FirstRow, SecondRow])
        {
            row.Visible = edited is null ? row.Transform.ChildCount > 0 : edited.Transform.Parent == row.Transform;
            row.Transform.LocalScale = edited is not null ? new Vector3(2f, 2f, 1f) : renderers.Count == 1 ? new Vector3(OnlyThingScale, OnlyThingScale, 1f) : Vector3.One;
        }

        Part("pack-party").Visible = edited is null;
        Part("pack-name").Visible = edited is null && renderers.Count == 1;
        Part<TextUI>("pack-name").SetText(renderers.Count == 1 ? renderers[0].ItemRelation?.DisplayName() : "");

        ClaimButton.Visible = edited is null && renderers.Count > 0;
        DoneButton.Visible = edited is not null;
        // Only the second row is counted, because SetupItems never makes the first row longer once
        // both are used. With 7 items the rows hold 3 and 4, so the width is 4 * 256 + 60 = 1084.
        var columns = Math.Max(ItemsInOneRow, edited is null ? SecondRow.Transform.ChildCount : 0);
        Body.SetWidth(columns * ItemWidth + Margin);

        var (body, side) = (Body.RectTransform, Side.RectTransform);
        var isHigh = App.Screen.Height > App.Screen.Width;
        // Room is the space that the editor adds: its own size plus a gap of 30. Body and editor
        // move apart by half of what the other one needs, so the pair stays centred. On a wide
        // screen with a body of 828 and an editor of 400, the centres lie at -215 and 429, which
        // leaves 199 to 229 free between them.
        var room = edited is null ? Vector2.Zero : isHigh ? new Vector2(0f, side.Height + Margin / 2f) : new Vector2(side.Width + Margin / 2f, 0f);
        body.AnchoredPosition = new Vector2(-room.X, room.Y) / 2f;
        if (edited is not null)
            side.AnchoredPosition = (isHigh ? new Vector2(0f, -body.Height - Margin / 2f) : new Vector2(body.Width + Margin / 2f, 0f)) / 2f;
        Stage.RectTransform.SizeDelta = body.SizeDelta + room + new Vector2(2f * Margin);
    }

    private void SetupForChanges(VipItemCollectsRenderer renderer)
    {
        // An earlier editor may still be open, for instance during its closing animation. It has
        // to go before the new one uses the same side panel.
        CloseEditors();
        edited = renderer;
        Arrange();
        Side.Visible = true;
        Animator.SetTrigger("Open");
    }

    private void OpenColorPicker(VipItemCollectsRenderer renderer)
    {
        SetupForChanges(renderer);
        var item = renderer.ItemRelation!;
        ColorPalette[] palettes = [.. Managers.ColorPaletteManager.GetPalettes(GameConfig.Instance.DefaultColorPaletteIds).OfType<ColorPalette>()];
        ColorLayerModel[] layers = item.ToColorLayers();
        hasColorPicker = true;
        // Bound before the picker is told to open, so that no colour change is missed.
        // CloseEditors unbinds it again.
        EventBus.Instance.BindToEvent<ColorPickerColorsChangedEvent>(OnColorPickerColorsChanged);
        EventBus.Instance.Publish(new OpenColorPickerViewEvent(palettes, layers, Side.Transform, hideCloseButton: true, closeButtonAction: CheckValidColor));
    }

    /// <summary>
    /// Changes that arrive during the closing animation are dropped, because edited is already null
    /// then.
    /// </summary>
    private void OnColorPickerColorsChanged(ColorPickerColorsChangedEvent e) => edited?.SetNewColors(e.Colors);

    private void OpenFaceAdjustment(VipItemCollectsRenderer renderer)
    {
        SetupForChanges(renderer);
        // Set before the window opens, so that the target is in place from the start.
        Managers.GlobalValuesManager.Set<TargetItemRelation>(renderer.ItemRelation!);
        faceAdjustment = Managers.UIManager.Open<FaceAdjustmentWindow>();
        faceAdjustment.IsClosedFromOutside = true;
        UIUtility.MoveUiIntoContainer(Side, faceAdjustment);
        faceAdjustment.Closed += OnFaceAdjustmentClosed;
    }

    private void OnFaceAdjustmentClosed(UILoadable window)
    {
        // The window is already closed, so the reference is dropped before CloseEditors could
        // close it a second time.
        faceAdjustment = null;
        CheckValidColor();
    }

    /// <summary>Closes the editor. If the chosen colour is only for VIPs, the colour picker stays open and VIP is offered.</summary>
    private void CheckValidColor()
    {
        if (edited is null)
            return;

        var gates = ServiceLocator.GetInstance<IVIPGatingController>();
        if (ShopItemPurchaseRequirements.IsVipColor(edited.ItemRelation!) && !gates.ConditionsMet(VIPGatingEventType.OWN_COLORS))
        {
            gates.NotifyConditionsNotMet(VIPGatingEventType.OWN_COLORS);
            // Without a picker the player came from the face window, where he may have no way to
            // change the colour. OpenColorPicker replaces that window for the same item.
            if (!hasColorPicker)
                OpenColorPicker(edited);
            return;
        }

        CloseAnimation().Detach("The editor of a thing did not close");
    }

    private async Task CloseAnimation()
    {
        // The still picture is taken while edited still refers to the item. Clearing edited before
        // Arrange brings the other items back while the editor is still moving out.
        edited!.KeepLastLook();
        edited = null;
        Arrange();
        Animator.SetTrigger("Close");
        await App.Loop.Seconds(Animator.Clips.First(clip => clip.Name == ClosingClip).Length ?? 0f, Lifetime);

        // The player may have started to edit the next item during the animation.
        if (edited is not null)
            return;

        CloseEditors();
        Side.Visible = false;
    }

    /// <summary>
    /// Can be called when nothing is open, and leaves both editor fields cleared.
    /// </summary>
    private void CloseEditors()
    {
        if (hasColorPicker)
        {
            EventBus.Instance.UnbindFromEvent<ColorPickerColorsChangedEvent>(OnColorPickerColorsChanged);
            EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        }

        // Unsubscribed first, so that closing the window from here does not run CheckValidColor.
        faceAdjustment?.Closed -= OnFaceAdjustmentClosed;
        UIUtility.CloseUiLoadable(faceAdjustment.OrNull());
        (hasColorPicker, faceAdjustment) = (false, null);
    }
}
