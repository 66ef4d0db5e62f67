/*
 * Decides what a press on the subtitle button does for the selected avatar. SelectedClipChanged
 * must keep currentClip up to date, since OnClicked compares the avatar with the speaker of that
 * clip. The result leaves as one of three events, the last only after the player accepts a popup.
 */
using Vyx2.Quests;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>Lets the selected avatar speak in the clip, or selects its subtitle if it already does.</summary>
public sealed class UGCSelectionHandleEditSubtitlesButton : UGCSelectionHandle
{
    /// <summary>
    /// Null while no clip is selected, which OnClicked treats like a clip without subtitles.
    /// </summary>
    private MovieClip? currentClip;

    public event Action<AvatarElementModel>? OnSubtitleButtonClicked;

    public event Action? OnCreateNewClipRequest;

    public event Action? OnRequestSelectSubtitle;

    protected internal override IReadOnlyList<string> GraphicsIds { get; } = [UGCSelectionHandles.EditSubtitlesButton];

    public void SelectedClipChanged(MovieClip? clip) => currentClip = clip;

    /// <summary>
    /// Hides the button for anything but an avatar, and for an avatar at the end of the clip.
    /// </summary>
    public override bool ShouldBeActive(UGCSelection selection) => selection.GetSelectedElement() is AvatarElement avatar && !IsAtEndOfClip(avatar);

    public override void OnClicked()
    {
        IntroQuest.TryComplete(Lifetime, IntroQuestId.intro_quest_2022_create_6_EditSubtitleButton).Detach("The intro quest did not hear of a subtitle");
        if (ArtBookEditor.Instance?.GetSelectedElement()?.GetModel() is not AvatarElementModel model)
            return;

        // A clip has one speaker. If A speaks, pressing the button for A selects the subtitle, and
        // pressing it for B offers a new clip; if nobody speaks, the avatar's model is passed on
        // to start one.
        if (currentClip?.HasSubtitles() != true)
            OnSubtitleButtonClicked?.Invoke(model);
        else if (currentClip.IsSubtitleCurrentActor(model.Id))
            OnRequestSelectSubtitle?.Invoke();
        else
            OfferNewClip().Detach("A new clip was not offered");
    }

    /// <summary>Offers to create a new clip, because another avatar already speaks in this one.</summary>
    private Task OfferNewClip() => GenericPopupBuilder.Create()
        .WithHeader("VYX2_MOVIE_ALREADY_HAS_SUBTITLE")
        .WithBody("VYX2_MOVIE_CREATE_CLIP_SUBTITLE")
        .WithAcceptButton("YES", _ => OnCreateNewClipRequest?.Invoke())
        .WithDeclineButton("NO")
        .WithCloseOnOverlayClick()
        .Build()
        .Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, CancellationToken.None);
}
