/*
 * Gives the screens of a report their common controls and their way of closing. Once the model is
 * set, the base wires the image and the close button, and then calls SetUpControls, where a
 * derived screen adds its own buttons and toggles. Those write to the model that all screens
 * share, and the report view reacts to its changes. Replacing a screen goes through Close, which
 * leaves the model open, while closing the loadable itself closes the model.
 */
using System.Numerics;
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>One of the screens of a report. Closing it cancels the whole report.</summary>
public abstract class ReportSubView<TViewModel> : LoadableView<TViewModel>
    where TViewModel : ReportViewModel
{
    public static readonly Vector2 MAIN_IMAGE_PIVOT = new(1f, 0.5f);

    /// <summary>
    /// A new screen ignores clicks for this time. Otherwise the second click of a double click could choose a reason, and some reasons send the
    /// report at once.
    /// </summary>
    private const float SecondsWithoutClicks = 0.5f;

    /// <summary>
    /// The model passes from screen to screen, so it must outlive this one.
    /// </summary>
    protected sealed override bool OwnsViewModel => false;

    protected TViewModel Model => ViewModel!;

    public override void Close()
    {
        if (Loadable is { } screen)
        {
            // Unsubscribing must come first. Otherwise replacing this screen with the next would
            // reach OnLoadableClosed and cancel the report.
            screen.Closed -= OnLoadableClosed;
            screen.Close();
        }

        base.Close();
    }

    protected abstract void SetUpControls();

    protected override void OnCreated()
    {
        base.OnCreated();
        LetDoubleClickPass().Detach("A screen of a report takes no clicks");
    }

    protected sealed override void OnViewModelSet(UILoadable loadable)
    {
        SetMainImagePivot("character", MAIN_IMAGE_PIVOT);
        AddButtonListener("close", Model.Close);
        SetUpControls();
    }

    protected sealed override void OnLoadableClosed(UILoadable loadable) => ViewModel?.Close();

    protected void Offer(string buttonId, ReportCategory category) => AddButtonListener(buttonId, () => Model.Category = category);

    /// <summary>
    /// Setting a reason may submit the report at once, depending on its severity.
    /// </summary>
    protected void Offer(string buttonId, ReportReason reason) => AddButtonListener(buttonId, () => Model.Reason = reason);

    protected void NameInButtons(params string[] buttonIds) =>
        Bind(nameof(Model.ProfileName)).To(() => Array.ForEach(buttonIds, id => FormatButton(id, Model.ProfileName)));

    /// <summary>Shows the actions that every report offers (report, block, unfriend) and the button that submits them.</summary>
    protected void OfferWishes()
    {
        OfferWish("report", nameof(Model.WantToReport), () => Model.WantToReport, isOn => Model.WantToReport = isOn);
        OfferWish("block", nameof(Model.WantToBlock), () => Model.WantToBlock, isOn => Model.WantToBlock = isOn);
        OfferWish("unfriend", nameof(Model.WantToUnfriend), () => Model.WantToUnfriend, isOn => Model.WantToUnfriend = isOn);
        Bind(nameof(Model.IsFriend)).To(() =>
        {
            SetComponentVisible("unfriend-row", Model.IsFriend);
            // For a friend, the toggle for blocking gets a text of its own.
            if (Model.IsFriend)
                Loadable!.TryGetComponentById<ToggleUI>("block")?.Label?.SetLocalizeKey("ZEP_REPORT_WISH_BLOCK_FRIEND_{0}", [Model.ProfileName]);
        });
        // Inactive toggles are included, so hidden rows count for the common text size as well.
        TextGraphic.SizeAlike([.. Loadable!.GetAllInChildren<ToggleUI>(includeInactive: true).Select(wish => wish.Label.Text)]);
        AddButtonListener("confirm", Model.Submit);
    }

    /// <summary>
    /// Binds a toggle both ways: changes in the model set the toggle, and the player's clicks call
    /// wish. The label is formatted again when the name changes.
    /// </summary>
    protected void OfferWish(string toggleId, string propertyName, Func<bool> isWished, Action<bool> wish)
    {
        Bind(nameof(Model.ProfileName)).To(() => FormatLabel(Loadable!.TryGetComponentById<ToggleUI>(toggleId)?.Label, Model.ProfileName));
        Bind(propertyName).To(() => SetToggleValue(toggleId, isWished()));
        AddToggleListener(toggleId, wish);
    }

    protected void ShowRemovals(bool areShown)
    {
        SetComponentVisible("remove-comment-row", areShown);
        SetComponentVisible("remove-all-comments-row", areShown);
    }

    private async Task LetDoubleClickPass()
    {
        // A transparent image over the whole screen catches the clicks until it is destroyed.
        var cover = new SceneObject("Cover", Transform, rect: true) { Layer = SceneObject.Layer }.AddComponent<Image>();
        cover.Color = Color.Clear;
        cover.RectTransform.FitToParent();
        await App.Loop.Seconds(SecondsWithoutClicks, Lifetime);
        cover.SceneObject.Destroy();
    }
}
