/*
 * Adds, shows, hides and removes the elements of a movie, clip by clip. An element belongs to the
 * whole movie, while its VisibilityTrack in a clip decides whether it is seen there. The base
 * class loads a new element, then Register gives it an id and tracks; music goes through GiveId
 * and EnableMusicInClip instead. DeleteElement hides an element in one clip and hands over to
 * DeleteElementForGood once no clip shows it, and ActivateElement brings a hidden one back.
 * BackgroundElement, MusicElement and EffectElement stand for the selected clip and have to change
 * along with its tracks. The methods that add elements need a selected clip.
 */
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

public sealed partial class MovieEditor
{
    public override async Task<UGCElement?> AddElement(UGCElementModel model, Action<UGCElement>? shape = null)
    {
        if (await base.AddElement(model, shape) is not { } element)
            return null;

        // The element may have taken long to load. If the movie is playing by now, the elements' places of this moment would be recorded.
        movieViewer.StopIfPlaying();
        Register(element);
        RecordOrder();
        if (element is AvatarElement avatar)
            ShowEditRolePopupIfNotTheFirstAvatar(avatar);
        return element;
    }

    public override async Task<EffectElement?> AddEffect(EffectElementModel model, CancellationToken token)
    {
        if (await base.AddEffect(model, token) is not { } element)
            return null;

        movieViewer.StopIfPlaying();
        Register(element);
        RecordOrder();
        return element;
    }

    public override async Task<UGCElement?> AddBackground(UGCElementModel model)
    {
        if (await base.AddBackground(model) is not { } element)
            return null;

        Register(element);
        return element;
    }

    public override async Task<MusicElement?> AddMusic(MusicElementModel model, CancellationToken token)
    {
        if (await base.AddMusic(model, token) is not { } element)
            return null;

        element.Pause();
        GiveId(element);
        EnableMusicInClip(selectedClip!, element);
        // Clips with other music get a hidden track for the new song, so that it stays silent
        // there. Clips without music get no track.
        foreach (var clip in OtherClips(selectedClip!).Where(clip => clip.GetHasMusic()))
            AddMuteTrack(clip, element);
        SubscribeToContentChanges(element);
        return element;
    }

    /// <summary>Hides the element in the selected clip. If no other clip shows it, it is removed from the movie, unless it is an avatar.</summary>
    public override void DeleteElement(UGCElement element)
    {
        if (selectedClip is not null)
            DeleteElement(element, selectedClip);
    }

    /// <summary>Removes the element from all clips and from the movie.</summary>
    public void RemoveElementFromMovie(UGCElement element)
    {
        // Read before the deletion, which removes the very tracks that tell where the element was
        // shown.
        var (clips, isBackground, own) = (movieViewer.Clips.FindAll(clip => ElementsShownIn(clip).Contains(element)), element.Static, element.GetModel()?.OwnBefore);
        DeleteElementForGood(element);
        // A clip must not stay without a background, so a new one is loaded for the clips that
        // lose theirs. PutBackgroundInto renews their pictures itself once it is in place.
        if (isBackground && clips.Count > 0)
            PutBackgroundInto([.. clips], own).Detach("A clip has no background");
        else
            RenewPictures(clips);
    }

    protected override int GetEffectElementDepth() => 0;

    protected override void TakeOut(AvatarElement avatar) => RemoveElementFromMovie(avatar);

    protected override void DeleteBlockedAvatars(IReadOnlyList<AvatarElement> avatarElements)
    {
        GenericPopupHelper.ShowPopup(
            "VYX2_MOVIES_BLOCKEDUSERS_HEADLINE", "VYX2_MOVIES_BLOCKEDUSERS_TEXT", "OK", closeClickOutside: false, PersistentState.NOT_PERSISTANT);
        // DeleteElement would keep these avatars in the cast, so they are removed for good here.
        foreach (var avatar in avatarElements)
            DeleteElementForGood(avatar);
    }

    /// <summary>Shows an element of the movie in the selected clip too.</summary>
    protected override void ActivateElement(UGCElement element)
    {
        if (selectedClip is not { } clip || ElementsShownIn(clip).Contains(element))
            return;

        // Music has no place, pose or line, so it leaves before the steps for visible elements.
        if (element is MusicElement music)
        {
            EnableMusicInClip(clip, music);
            MusicElement = music;
            return;
        }

        base.ActivateElement(element);
        // An element that was hidden or never shown here usually has a VisibilityTrack already,
        // from Register or CreateEmptyClip. It is switched on, and the default tracks below only
        // fill in what is missing.
        if (TryFindTrack<VisibilityTrack>(element, clip, out var visibility))
            visibility.GetTypedModel().Value = true;
        if (element is AvatarElement avatar && !clip.Tracks.Exists(track => track.Element == avatar && track is MoodStateTrack or EmoteTrack))
            StandStill(avatar);
        AddDefaultElementTracks(element, clip, ignoreIfExists: true);
        if (element is EffectElement effect)
        {
            // A clip shows one effect at a time. The former one goes while it still fills
            // EffectElement, because Hide raises OnStaticElementRemoved only for an element that
            // it finds there. The background below follows the same order.
            if (EffectElement is { } former)
                DeleteElement(former);
            EffectElement = effect;
        }

        if (element.Static)
        {
            if (BackgroundElement is { } former)
                DeleteElement(former);
            Manipulator.MoveToBackgroundPosition(element);
            BackgroundElement = element;
            // Records the place only after the move to the background position, or the track would
            // keep the old one.
            Record<PositionTrack>(element, UpdateTrackPosition);
            return;
        }

        Manipulator.BringToFront(element);
        UpdateAllElementPositions();
        if (GetMode(element) != MovieEditMode.EditClipStartAndEnd)
            CreateLine(element, clip);
    }

    /// <summary>Ends the movement that an avatar made in the clip that was shown before.</summary>
    private static void StandStill(AvatarElement avatar)
    {
        new MoodStateTrackModel().ShowStartIn(avatar.Pose);
        avatar.UpdateAnimations();
    }

    private IEnumerable<MovieClip> OtherClips(params MovieClip[] clips) => movieViewer.Clips.Except(clips);

    /// <summary>
    /// Makes the element known to the editor as one that stands still. LastId is raised before use,
    /// so after 7 the next element gets 8. Without an entry in editModes, SetEditMode would ignore
    /// the element.
    /// </summary>
    private void GiveId(UGCElement element)
    {
        editModes[element] = MovieEditMode.EditClipStartAndEnd;
        element.Id = ++movieViewer.LastId;
        elementIDsToElements[element.Id] = element;
    }

    private void Register(UGCElement element) => Register(element, selectedClip!);

    /// <summary>
    /// Gives each clip of the movie a track for the new element. With three clips and one passed
    /// in, that one gets the default tracks and the other two get a hidden VisibilityTrack, which
    /// ActivateElement can switch on later.
    /// </summary>
    private void Register(UGCElement element, params MovieClip[] clips)
    {
        GiveId(element);
        foreach (var clip in clips)
            AddDefaultElementTracks(element, clip, ignoreIfExists: false);
        foreach (var clip in OtherClips(clips))
            clip.AddTrack(new VisibilityTrackModel(), element);
        SubscribeToContentChanges(element);
    }

    /// <summary>
    /// Does nothing if the element refuses deletion. Otherwise the track is changed first, because
    /// ElementIsEverVisible reads it afterwards. An effect shown in clips 1 and 2 is only hidden
    /// when deleted from 1, and leaves the movie when then deleted from 2. Avatars stay in the cast
    /// even if no clip shows them.
    /// </summary>
    private void DeleteElement(UGCElement element, MovieClip clip)
    {
        if (element is IUGCDeletable deletable && !deletable.CanDelete())
            return;

        if (element is MusicElement)
            clip.RemoveTracks(clip.Tracks.Where(track => track is VisibilityTrack { IsOfMusic: true }));
        else if (TryFindTrack<VisibilityTrack>(element, clip, out var visibility))
            visibility.GetTypedModel().Value = false;
        // A subtitle goes only with the avatar that speaks it.
        if (element is AvatarElement && clip.IsSubtitleCurrentActor(element.Id))
        {
            movieViewer.RemoveSubtitleInCurrentClipOfAvatar(element.Id);
            clip.RemoveSubtitle();
        }

        // For a clip that is not selected, changing the tracks is enough, since the scene does not
        // show it.
        if (element is not AvatarElement && !ElementIsEverVisible(element))
            DeleteElementForGood(element);
        else if (clip == selectedClip)
            Hide(element);
    }

    /// <summary>
    /// Takes the element out of the scene but leaves the tracks alone, which the caller has already
    /// changed.
    /// </summary>
    private void Hide(UGCElement element)
    {
        if (element.GetModel()?.Model is IUsableItem item)
        {
            item.IsUsed = false;
            item.Deselect();
        }

        RemoveLine(element);
        element.Active = false;
        ClearUGCSelection();
        if (element != BackgroundElement && element != MusicElement && element != EffectElement)
            return;

        // Listeners are told before the properties are cleared, so they can still find out which
        // kind of element went.
        OnStaticElementRemoved?.Invoke(element);
        if (element == MusicElement)
            MusicElement = null;
        if (element == BackgroundElement)
            BackgroundElement = null;
        if (element == EffectElement)
            EffectElement = null;
    }

    private bool ElementIsEverVisible(UGCElement element) => movieViewer.Clips.Exists(clip => ElementsShownIn(clip).Contains(element));

    /// <summary>
    /// Removes each trace of the element before the base class deletes it. The base method is
    /// called directly, because the override here would only hide the element in the selected clip.
    /// </summary>
    private void DeleteElementForGood(UGCElement element)
    {
        foreach (var clip in movieViewer.Clips)
            clip.RemoveTracks(clip.Tracks.Where(track => track.Element == element));
        if (element is AvatarElement)
        {
            movieViewer.RemoveSubtitleInCurrentClipOfAvatar(element.Id);
            movieViewer.RemoveAvatarDependencies(element.Id);
        }

        RemoveLine(element);
        elementIDsToElements.Remove(element.Id);
        editModes.Remove(element);
        UnsubscribeFromContentChanges(element);
        base.DeleteElement(element);
    }

    /// <summary>
    /// Replaces the clip's music tracks with one for each song, of which only the chosen one is on.
    /// With songs A, B and C, choosing B gives off, on, off.
    /// </summary>
    private void EnableMusicInClip(MovieClip clip, MusicElement element)
    {
        clip.RemoveTracks(clip.Tracks.Where(track => track is VisibilityTrack { IsOfMusic: true }));
        foreach (var music in AllElements().OfType<MusicElement>())
            clip.AddTrack(new VisibilityTrackModel { Value = music == element }, music);
    }

    private static void AddMuteTrack(MovieClip clip, MusicElement element) => clip.AddTrack(new VisibilityTrackModel(), element);

    private void AddWhiteBackground(params MovieClip[] clips) => PutBackgroundInto(clips, own: null).Detach("A clip has no background");

    /// <summary>Creates one background for several clips, except those that were deleted or got another one while it was loading.</summary>
    private async Task PutBackgroundInto(MovieClip[] clips, UGCElementModel? own)
    {
        if (await CreateBackground(await CreateBackgroundModel(own, EditorToken), EditorToken) is not { } element)
            return;

        clips = [.. clips.Where(clip => movieViewer.Clips.Contains(clip) && !ElementsShownIn(clip).Any(shown => shown.Static))];
        if (clips.Length == 0)
        {
            // The element is not registered yet and has no id or tracks, so the base method is
            // enough.
            base.DeleteElement(element);
            return;
        }

        Manipulator.AddBackgroundElement(element);
        // Has to come before PutBehindAll, which changes the PositionTrack and does nothing if
        // there is none.
        Register(element, clips);
        foreach (var clip in clips)
            PutBehindAll(element, clip);
        TellShopOfElement(element);
        if (selectedClip is not null && clips.Contains(selectedClip))
            BackgroundElement = element;
        else
            element.Active = false;
        // Comes last, so that the pictures show the background at its final depth.
        RenewPictures(clips);
    }

    /// <summary>Puts a background behind everything in a clip, where the order may differ from that in the clip that is shown.</summary>
    private void PutBehindAll(UGCElement background, MovieClip clip)
    {
        var plane = CameraPlane.Of(Manipulator.Camera);
        var shown = ElementsShownIn(clip).Where(element => element != background).ToHashSet();
        // Takes the farther end of each movement plus the element's depth. An element that goes
        // from distance 5 to 8 with a depth of 1 counts as 9. In a clip with nothing else the
        // result is 0.
        var farthest = clip.Tracks.OfType<PositionTrack>().Where(track => track.Element is { } element && shown.Contains(element))
            .Select(track => MathF.Max(plane.DistanceTo(track.GetTypedModel().Start), plane.DistanceTo(track.GetTypedModel().End)) + DepthOf(track.Element!)).DefaultIfEmpty().Max();
        if (!TryFindTrack<PositionTrack>(background, clip, out var place))
            return;

        var way = place.GetTypedModel();
        // Only ever moves the background away from the camera. With a farthest point of 9 and a
        // depth of 0.5, a background at 6 goes to 9.5, while one at 12 stays. Start and end are
        // the same, because a background does not move.
        way.Start = way.End = plane.AtDistance(way.Start, MathF.Max(plane.DistanceTo(way.Start), farthest + DepthOf(background)));

        // Half the thickness plus the offset of the centre, taken as positive so that it covers
        // the element whichever way it faces. A centre at -0.5 and a thickness of 1 give 1.
        static float DepthOf(UGCElement element) => MathF.Abs(element.GetLocalCenter().Z) + element.GetLocalSize().Z / 2f;
    }
}
