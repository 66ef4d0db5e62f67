/*
 * Ties a view to the UILoadable on its own scene object and gives derived classes helpers that
 * look up elements by id. OnCreated finds the screen and subscribes to Closed. Setting a model
 * subscribes the abstract OnViewModelSet to Loaded, so derived classes receive the screen through
 * that event. Unsetting the model and releasing the view undo these subscriptions.
 */
using System.Globalization;
using System.Numerics;
using Engine.Text;

namespace Zephra.UI;

/// <summary>A view on the screen of a layout file. Its methods find parts by their ids and do nothing if a part is missing.</summary>
public abstract class LoadableView<TViewModel> : ViewModelView<TViewModel>
    where TViewModel : ViewModel
{
    private UILoadable? loadable;

    /// <summary>The screen; null once it is destroyed.</summary>
    protected UILoadable? Loadable => loadable.OrNull();

    public override void SetParent(Transform? parent)
    {
        base.SetParent(parent);
        // Runs after the move, so that the overlay is updated under the new parent.
        Loadable?.OverlaySettings?.UpdateTransform();
    }

    /// <summary>Connects the view with its model. Called when the screen has loaded.</summary>
    protected abstract void OnViewModelSet(UILoadable loadable);

    protected abstract void OnLoadableClosed(UILoadable loadable);

    protected override void OnCreated()
    {
        loadable = SceneObject.Get<UILoadable>() ?? throw new InvalidOperationException($"{this} is not on a screen.");
        loadable.Closed += OnLoadableClosed;
    }

    /// <summary>
    /// Subscribes the overload that takes the screen. OnCreated must have run before, because the
    /// screen may not be null here.
    /// </summary>
    protected sealed override void OnViewModelSet() => Loadable!.Loaded += OnViewModelSet;

    protected override void OnViewModelUnsetting()
    {
        base.OnViewModelUnsetting();
        if (Loadable is { } screen)
            screen.Loaded -= OnViewModelSet;
    }

    protected override void Release()
    {
        base.Release();
        if (Loadable is { } screen)
            screen.Closed -= OnLoadableClosed;
        // Cleared last, because Loadable reads this field to find the screen to unsubscribe from.
        loadable = null;
    }

    protected void SetComponentVisible(string id, bool visible)
    {
        if (Find<UIBase>(id) is { } element)
            element.Visible = visible;
    }

    protected void SetToggleValue(string toggleId, bool value)
    {
        if (Find<ToggleUI>(toggleId) is { } toggle)
            toggle.Toggle.IsOn = value;
    }

    protected void AddButtonListener(string buttonId, Action callback)
    {
        if (Find<ButtonUI>(buttonId) is { } button)
            button.Clicked += callback;
    }

    protected void AddToggleListener(string toggleId, Action<bool> callback) => Find<ToggleUI>(toggleId)?.Toggle.Changed.Add(callback);

    protected void AddInputListener(string inputId, Action<string> callback) => Find<InputFieldUI>(inputId)?.InputField.Changed.Add(callback);

    protected virtual void SetMainImagePivot(string imageId, Vector2 pivot)
    {
        if (Find<ImageUI>(imageId) is { } image)
            image.RectTransform.Pivot = pivot;
    }

    /// <summary>Fills in the placeholders, such as {0}, of the text that a label already shows.</summary>
    protected static void FormatLabel(TextUI? label, params object?[] args)
    {
        if (label?.GetText() is not { Length: > 0 } text)
            return;

        // Rich labels get escaped arguments, so that markup characters in a value are shown as
        // text. With the text "{0}/{1}" and the arguments 3 and 10, either branch shows "3/10". A
        // placeholder without a matching argument makes string.Format throw.
        if (label.Text.IsRich)
            label.SetMarkup(string.Format(CultureInfo.CurrentCulture, text, RichText.Escape(args)!));
        else
            label.SetValueOverride(string.Format(CultureInfo.CurrentCulture, text, args));
    }

    protected void FormatLabel(string labelId, params object?[] args) => FormatLabel(Find<TextUI>(labelId), args);

    protected void FormatButton(string buttonId, params object?[] args) => FormatLabel(Find<ButtonUI>(buttonId)?.Label, args);

    /// <summary>
    /// Gives null once the screen is destroyed, so helpers called late do nothing.
    /// </summary>
    private T? Find<T>(string id)
        where T : UIBase => Loadable?.TryGetComponentById<T>(id);
}
