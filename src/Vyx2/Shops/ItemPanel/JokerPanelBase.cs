/*
 * Manages the lifetime of a single shared item panel and the colour layers of the item in it.
 * OpenOrReuse finds or opens the panel and hands the item to Open, which shows it at once or
 * leaves it in pending until OnLoaded picks it up. SetShopModel listens to the item's colour
 * layers, and each change comes back through OnColorsChanged to the item, TargetColors and the
 * snapshot. Listeners are released when the item changes, on Close and on disposal.
 */
using System.Numerics;
using Engine.Tweens;
using Zephra.Avatars;
using Zephra.Hud;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The panel that shows the selected item and lets the player colour it. Only one such panel is open at a time.</summary>
public abstract class JokerPanelBase : UILoadable
{
    public const string LoadableId = "123732fe-a8d4-46c2-ac2c-fdcb704d9123";
    private const string GameContentSnapshot = "b3762842-0963-4fcf-b712-050c9a37a2f0";
    private const string RecolourButton = "925044a2-d717-4140-9bea-5408b02c2c51";

    private const float PunchScale = 1.2f;
    private const float PunchSeconds = 0.1f;

    private VYX2GameContentSnapshotUI snapshot = null!;
    private ButtonUI colorPickerButton = null!;
    /// <summary>
    /// The item requested while the panel was loading; OnLoaded shows it.
    /// </summary>
    private VYXItemRelation? pending;
    private Tween? punch;
    /// <summary>
    /// Set by Close. A closed panel can still be found for a while, and OpenOrReuse uses this flag
    /// to pass over it.
    /// </summary>
    private bool isClosed;

    protected VYXItemRelation? CurrentModel { get; private set; }

    protected ColorLayerModel[] ColorLayers { get; private set; } = [];

    /// <summary>Shows the item in the panel. While the panel is loading, only the item of the last call is kept.</summary>
    public static void Open(JokerPanelBase jokerPanelUI, VYXItemRelation itemRelation)
    {
        Managers.GlobalValuesManager.Set<LastOpenedUILoadable>(jokerPanelUI);
        if (jokerPanelUI.IsLoaded())
            jokerPanelUI.SetShopModel(itemRelation);
        else
            jokerPanelUI.pending = itemRelation;
    }

    /// <summary>
    /// Stops a running punch and resets the scale first, because a tween that started from a
    /// half-grown panel would not return to 1. The two loops go from 1 to 1.2 and back in 2 × 0.1 =
    /// 0.2 seconds.
    /// </summary>
    public static void OnItemSwitchedWhileJokerPanelIsOpen(JokerPanelBase jokerPanel)
    {
        jokerPanel.punch?.Kill();
        jokerPanel.Transform.LocalScale = Vector3.One;
        jokerPanel.punch = jokerPanel.Transform.TweenScale(PunchScale, PunchSeconds).SetLoops(2, yoyo: true);
    }

    /// <summary>Places the panel in the centre of the container. Call this right after opening, so that the panel never appears elsewhere.</summary>
    public void PlaceIn(Transform container)
    {
        if (Transform.Parent == container)
            return;

        Transform.SetParent(container, keepWorldPlacement: false);
        RectTransform.Pivot = new Vector2(0.5f);
    }

    public virtual void SetShopModel(VYXItemRelation item)
    {
        // Must come before ColorLayers is replaced, since afterwards the old layers could no
        // longer be reached and would keep calling this panel.
        ReleaseLayers();
        CurrentModel = item;
        ColorLayers = item.ToColorLayers();
        foreach (var layer in ColorLayers)
            layer.OnModelUpdated += OnColorsChanged;
        colorPickerButton.SceneObject.SetActive(item.IsColorable());
        Managers.GlobalValuesManager.Set<TargetJokerPanelColorLayers>(ColorLayers);
        snapshot.Show(item);
    }

    public override void Close()
    {
        isClosed = true;
        punch?.Kill();
        ReleaseLayers();
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
        base.Close();
    }

    protected static T OpenOrReuse<T>(VYXItemRelation item)
        where T : JokerPanelBase
    {
        // A panel that is closed or of another type than T does not match, and a new one is opened
        // instead.
        if (Managers.UIManager.GetFirstInstanceOf(LoadableId) is T { isClosed: false } panel)
            OnItemSwitchedWhileJokerPanelIsOpen(panel);
        else
            panel = Managers.UIManager.OpenByResourceId<T>(LoadableId, "clothes_shop_jokerpanel");
        Open(panel, item);
        return panel;
    }

    protected abstract void ColorPickerClicked();

    /// <summary>
    /// Collects the selected colours in layer order, for example three layers give three colours,
    /// and stores them in the item itself, so the choice stays with the item. Needs a CurrentModel,
    /// which is set before the layers are subscribed.
    /// </summary>
    protected virtual void OnColorsChanged()
    {
        TargetColors.Value = CurrentModel!.Colors = [.. ColorLayers.Select(layer => layer.SelectedColor)];
        // The snapshot may already be destroyed when a layer reports a change.
        snapshot.OrNull()?.UpdateMaterial(CurrentModel.Colors, useMask: false);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        snapshot = Part<VYX2GameContentSnapshotUI>(GameContentSnapshot);
        colorPickerButton = Part<ButtonUI>(RecolourButton);
        colorPickerButton.Clicked += ColorPickerClicked;
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (pending is not null)
            SetShopModel(pending);
    }

    protected override void OnDisposed()
    {
        // Covers a panel that is disposed without Close. After a Close the same layers are
        // released a second time, because ColorLayers is not emptied.
        ReleaseLayers();
        base.OnDisposed();
    }

    private void ReleaseLayers()
    {
        foreach (var layer in ColorLayers)
            layer.Release(OnColorsChanged);
    }
}
