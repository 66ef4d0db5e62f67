/*
 * Lets the player pick one of his creations and enter it into a competition. All tiles share one
 * static selection, so choosing a creation on one tile takes the choice from another. Select
 * changes that state and then refreshes the former tile and this one. The submit and view buttons
 * appear only for a selected public creation; a private one can be selected, but the player is
 * first asked to publish it.
 */
using Engine.UI;
using Zephra.Creations;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>A tile with a creation that the player could enter. A click selects it.</summary>
public sealed class SubmitToCompetitionBrowserItemRenderer : VYX2UgcBrowserItemRenderer
{
    private const string Locked = "Locked";

    /// <summary>
    /// Holds the chosen creation and the tile that showed it last, which is needed to refresh that
    /// tile when the choice moves on.
    /// </summary>
    private static readonly StaticState<(UgcInfo? Creation, SubmitToCompetitionBrowserItemRenderer? Tile)> Selected = new(() => default);

    protected override bool HasPrivacyToggle => Ugc?.PrivacyStatus == PrivacyStatusStrings.Private;

    /// <summary>
    /// The null check matters: without it, a tile without a creation would count as selected
    /// whenever nothing is chosen.
    /// </summary>
    private bool IsSelected => Ugc is not null && Selected.Value.Creation == Ugc;

    [Authored]
    private SceneObject SelectAndViewButtonsParent { get; set; } = null!;

    [Authored]
    private Button SubmitButton { get; set; } = null!;

    [Authored]
    private Button ViewButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        SelectAndViewButtonsParent.SetActive(false);
        SubmitButton.Clicked.Add(Submit);
        // The override below uses a click on the tile for selecting, so this button takes over
        // what such a click does in the base class.
        ViewButton.Clicked.Add(base.OnClickedMainButton);
    }

    protected override void OnCreationChanged(UgcInfo shown, Binder bindings)
    {
        base.OnCreationChanged(shown, bindings);
        ShowSelection();
    }

    protected override void OnClickedMainButton()
    {
        Select(IsSelected ? null : Ugc);
        if (Ugc?.PrivacyStatus == PrivacyStatusStrings.Private)
            OfferToPublish();

        // Ignore the second half of a double click, because it would take back the choice.
        if (IsSelected)
            App.Events.Renew(SceneObject);
    }

    protected override void OnPrivacyStatusChanged()
    {
        base.OnPrivacyStatusChanged();
        // Selecting the same creation again brings up the buttons once it is public. If it has
        // become private, the choice is dropped.
        if (IsSelected)
            Select(Ugc?.PrivacyStatus == PrivacyStatusStrings.Private ? null : Ugc);
    }

    private void Select(UgcInfo? creation)
    {
        var former = Selected.Value.Tile;
        // The new creation must be stored before the tiles are refreshed, because they compare
        // themselves with it. When the choice moves from tile A to B, A finds another creation and
        // hides its buttons; then B finds its own and enters itself as the tile.
        Selected.Value = (creation, former);
        former.OrNull()?.ShowSelection();
        ShowSelection();
    }

    private void ShowSelection()
    {
        // A tile that is given the selected creation takes over as its tile, so the choice follows
        // the creation and not the place in the list.
        if (IsSelected)
            Selected.Value = (Ugc, this);
        SelectAndViewButtonsParent.SetActive(IsSelected && Ugc!.PrivacyStatus == PrivacyStatusStrings.Public);
    }

    private void Submit()
    {
        var isLocked = Ugc!.LifecycleStatus == Locked;
        EventBus.Instance.Publish(new CompetitionUGCEvent(
            isLocked ? CompetitionUGCEvent.EventType.SelectedLockedUGC : CompetitionUGCEvent.EventType.SelectedUGCToSubmitToCompetition, Ugc));
        // A locked creation leaves the browser open, so that the player can choose another one.
        if (!isLocked)
            Managers.ViewManager.CloseAll<UgcBrowserView>(force: false);
    }

    private void OfferToPublish() => GenericPopupBuilder.Create()
        .WithHeader("VYX2_COMPETITION_PRIVATE_HEADLINE")
        .WithBody("VYX2_COMPETITION_PRIVATE_TEXT")
        .WithAcceptButton("OK", _ => ChangePrivacy(SubmitButton, PrivacyStatusStrings.Public))
        .WithDeclineButton("CANCEL")
        .WithCloseOnOverlayClick()
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None)
        .Detach("The question whether to publish a creation is not shown");
}
