/*
 * Keeps a cell's look in step with its item by listening to the item's selection and use events.
 * SetModel moves the subscriptions to a new item, and each event leads to UpdateState, which
 * scales the content and switches three lists of objects. Cells can add their own objects to those
 * lists. OnDestroy must be called at the end to drop the subscriptions and the running tween.
 */
using Engine.Tweens;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Shows in a cell whether its item is selected, in use or neither. An item that is both is shown as selected.</summary>
public class ItemRendererStateControllerBase(Transform content, SceneObject borderSelected, SceneObject borderIsUsing)
{
    private readonly List<SceneObject> shownWhenSelected = [borderSelected];
    private readonly List<SceneObject> shownWhenUsing = [borderIsUsing];
    private readonly List<SceneObject> shownOtherwise = [];
    private Tween? tween;

    public ItemRendererStateControllerBase(ContainerUI contentContainer, SceneObject borderSelected, SceneObject borderIsUsing)
        : this(contentContainer.Transform, borderSelected, borderIsUsing)
    {
    }

    public ImageUI? GreyedOutImage { get; set; }

    public bool IsIgnoringClicksWhenSelected { get; set; } = true;

    public virtual bool Selected => UsableItem is { IsSelected: true };

    public virtual bool IsUsing => UsableItem is { IsUsed: true };

    protected IUsableItem? UsableItem { get; private set; }

    /// <summary>
    /// Unsubscribes from the old item first, so that a reused cell does not react to an item it no
    /// longer shows. Null is allowed and leaves the cell neither selected nor in use.
    /// </summary>
    public virtual void SetModel(IUsableItem? usableItem)
    {
        UsableItem?.SelectedChanged -= OnItemChanged;
        UsableItem?.IsUsedChanged -= OnItemChanged;
        UsableItem = usableItem;
        UsableItem?.SelectedChanged += OnItemChanged;
        UsableItem?.IsUsedChanged += OnItemChanged;
        UpdateState();
    }

    /// <summary>
    /// Hides just the two borders; objects added to the lists keep their state until the next
    /// UpdateState.
    /// </summary>
    public virtual void ResetUI()
    {
        ScaleTo(isSelected: false);
        Show([borderSelected, borderIsUsing], isShown: false);
    }

    /// <summary>
    /// One list is shown at a time. Put an object in one list only: something in both the first and
    /// second would be shown for a selected item and hidden again by the next line.
    /// </summary>
    public virtual void UpdateState()
    {
        ScaleTo(Selected);
        Show(shownWhenSelected, Selected);
        Show(shownWhenUsing, !Selected && IsUsing);
        Show(shownOtherwise, !Selected && !IsUsing);
    }

    public void SetIsGreyedOut(bool isGreyedOut) => GreyedOutImage?.SceneObject.SetActive(isGreyedOut);

    /// <summary>
    /// Takes effect at the next UpdateState, not at once.
    /// </summary>
    public void EnableSceneObjectWhenSelected(SceneObject sceneObject) => shownWhenSelected.Add(sceneObject);

    public void EnableSceneObjectWhenIsUsing(SceneObject sceneObject) => shownWhenUsing.Add(sceneObject);

    public void EnableSceneObjectWhenNotSelectedOrUsing(SceneObject sceneObject) => shownOtherwise.Add(sceneObject);

    /// <summary>Must be called by the cell when it is destroyed.</summary>
    public virtual void OnDestroy()
    {
        // Goes before the kill, because SetModel updates the state and may start a new tween.
        SetModel(null);
        tween?.Kill();
    }

    protected static void Show(IEnumerable<SceneObject?> parts, bool isShown)
    {
        foreach (var part in parts)
            part.OrNull()?.SetActive(isShown);
    }

    private void OnItemChanged(IUsableItem item) => UpdateState();

    private void ScaleTo(bool isSelected)
    {
        var tweens = ConfigProvider.Instance.DressingRoomTweens;
        // Finishing the old tween puts the content at its final scale, so the comparison below
        // does not see a value from midway. If the scale already fits, no tween starts.
        tween?.Kill(complete: true);
        if (content.IsAlive() && content.LocalScale.X != tweens.ScaleOf(isSelected))
            tween = tweens.Play(content, isSelected);
    }
}
