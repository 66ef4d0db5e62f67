namespace Vyx2.Creations;

public sealed partial class MovieEditor
{
    private TimelineController? timelineController;
    private Task nextClip = Task.CompletedTask;

    public void SetTimeline(TimelineController timeline)
    {
        timelineController = timeline;
        SetUpTimeline();
    }

    /// <remarks>Each clip is a page.</remarks>
    public override Func<bool> RememberPage()
    {
        var clip = selectedClip;
        return () =>
        {
            if (clip is null || clip == selectedClip)
                return true;
            if (!movieViewer.Clips.Contains(clip))
                return false;

            movieViewer.StopIfPlaying();
            Show(clip);
            return true;
        };
    }

    /// <summary>Adds a clip that continues the last one.</summary>
    public void CreateNewClip() => timelineController!.NewClipAdded(CreateNextClipFrom(movieViewer.Clips.LastOrDefault()));

    private void SetUpTimeline()
    {
        if (timelineController is null || !loaded)
            return;

        UnfollowTimeline();
        timelineController.AddNewClipButtonClicked += OnNewClipClicked;
        timelineController.BlankClipRequested += CreateEmptyClip;
        timelineController.DeleteClipButtonClicked += OnDeleteClipClicked;
        timelineController.ClearSelectedClipButtonClicked += OnClearClipClicked;
        timelineController.ClipSelected += OnClipSelected;
        timelineController.CloneSelectedClipButtonClicked += OnCloneClipClicked;
        timelineController.ClipOrderChanged += movieViewer.ClipOrderChanged;
        if (movieViewer.Clips.Count > 0)
            timelineController.SetClips(movieViewer.Clips);
        else
            CreateEmptyClip();
    }

    private void UnfollowTimeline()
    {
        if (timelineController is null)
            return;

        timelineController.AddNewClipButtonClicked -= OnNewClipClicked;
        timelineController.BlankClipRequested -= CreateEmptyClip;
        timelineController.DeleteClipButtonClicked -= OnDeleteClipClicked;
        timelineController.ClearSelectedClipButtonClicked -= OnClearClipClicked;
        timelineController.ClipSelected -= OnClipSelected;
        timelineController.CloneSelectedClipButtonClicked -= OnCloneClipClicked;
        timelineController.ClipOrderChanged -= movieViewer.ClipOrderChanged;
    }

    /// <summary>Whether the next clip takes a track over. It does not for music, which is chosen for each clip, or if the element is gone.</summary>
    private static bool ShouldCopyTrackToNextClip(Track track) => track is { Element: not null } and not VisibilityTrack { IsOfMusic: true };

    /// <summary>Whether the track is an emote that the player has not bought. The next clip does not take it over, or he would have to remove it there too.</summary>
    private static bool IsTrial(Track track) => track is EmoteTrack emote && emote.GetTypedModel().Value.ItemRelation?.IsOwnedOrFree() == false;

    private void OnNewClipClicked()
    {
        if (nextClip.IsCompleted)
            (nextClip = CreateNewClipWhenReady()).Detach("A clip was not added");
    }

    /// <summary>On a slow line, a new movie gets its first background late. A clip that was added before would have none.</summary>
    private async Task CreateNewClipWhenReady()
    {
        await WaitForPage(EditorToken);
        CreateNewClip();
    }

    private void OnCloneClipClicked() => timelineController!.NewClipAdded(CreateNextClipFrom(selectedClip));

    private MovieClip CreateNextClipFrom(MovieClip? source)
    {
        // This gives back a colour that is only tried out, before the next clip takes it over.
        Deselect();
        var clip = movieViewer.AddNewClip();
        if (source is null)
            return clip;

        clip.SetTime(source.GetDuration());
        foreach (var track in source.Tracks.Where(ShouldCopyTrackToNextClip))
            clip.AddTrack(IsTrial(track) ? new MoodStateTrackModel() : track.GetModel().CreateNext(), track.Element!);
        return clip;
    }

    /// <summary>Adds a clip without elements except a white background. The avatars stay in the cast.</summary>
    private void CreateEmptyClip()
    {
        var clip = movieViewer.AddNewClip();
        foreach (var element in AllElements().Where(element => element.GetModel() is not MusicElementModel))
            clip.AddTrack(new VisibilityTrackModel(), element);
        timelineController!.NewClipAdded(clip);
        AddWhiteBackground(clip);
    }

    private void OnDeleteClipClicked(MovieClip clip)
    {
        DeleteAllElementsInAClip(clip);
        movieViewer.DeleteClip(clip);
        if (clip == selectedClip)
            selectedClip = null;
        clip.UpdateSnapshot(null);
    }

    private void OnClearClipClicked()
    {
        if (selectedClip is not { } clip)
            return;

        movieViewer.Stop();
        DeleteAllElementsInAClip(clip);
        AddWhiteBackground(clip);
    }

    private void DeleteAllElementsInAClip(MovieClip clip)
    {
        foreach (var element in ElementsShownIn(clip).ToList())
            DeleteElement(element, clip);
    }

    private static IEnumerable<UGCElement> ElementsShownIn(MovieClip clip) =>
        clip.Tracks.OfType<VisibilityTrack>().Where(track => track.Visible).Select(track => track.Element).OfType<UGCElement>().Distinct();

    private void Show(MovieClip clip)
    {
        OnClipSelected(clip, isPlayMode: false);
        timelineController?.SetSelectedClip(clip);
    }

    private void OnClipSelected(MovieClip clip, bool isPlayMode)
    {
        Deselect();
        if (clip == selectedClip)
            return;

        var former = selectedClip;
        if (former is not null && former.CurrentTexture == CurrentClipCamera.Target)
            former.UpdateSnapshot(GetScreenshotFromCamera());
        selectedClip = clip;
        if (!isPlayMode)
            ResetClip();

        FindUniqueElements();
        FindMovingElements(clip);
        Manipulator.SortElementsByDepth();
        SelectedClipChanged?.Invoke(new SelectedClipChangedPayload(former, clip));
    }

    /// <summary>Finds the background, song and effect that are shown now. One that has only just loaded is not part of the movie yet and does not count.</summary>
    private void FindUniqueElements()
    {
        BackgroundElement = null;
        MusicElement = null;
        EffectElement = null;
        foreach (var element in elementIDsToElements.Values.Where(element => element.Active))
        {
            if (element.Static)
                BackgroundElement = element;
            else if (element is MusicElement music)
                MusicElement = music;
            else if (element is EffectElement effect)
                EffectElement = effect;
        }
    }

    /// <summary>Takes new pictures of clips whose elements have changed. The selected clip is left out, because its picture is live.</summary>
    private void RenewPictures(IEnumerable<MovieClip> clips)
    {
        var others = clips.Where(clip => clip != selectedClip).ToList();
        if (others.Count == 0 || selectedClip is null)
            return;

        foreach (var clip in others)
        {
            clip.GoToStart();
            clip.UpdateSnapshot(GetScreenshotFromCamera());
        }

        ResetClip();
    }

    private async Task CreateSnapshotsForClips(CancellationToken token)
    {
        if (movieViewer.Clips.Count < 2)
            return;

        await movieViewer.PreloadAnimations();
        token.ThrowIfCancellationRequested();
        foreach (var clip in movieViewer.Clips.ToList())
        {
            clip.GoToStart();
            clip.Pause();
            await App.Loop.NextFrame(token);
            clip.UpdateSnapshot(GetScreenshotFromCamera());
        }
    }
}
