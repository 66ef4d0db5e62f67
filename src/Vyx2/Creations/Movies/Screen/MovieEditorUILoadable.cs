/*
 * Shows the playback buttons and the playing time, and loads the timeline into its container.
 * SetupComponents finds the controls, shows the play button and starts the loading, which runs on
 * its own and ends with TimelineCreated. After that OnUpdate compares the viewer's time with the
 * time last shown and writes the labels when a whole second has changed. Presses leave as events,
 * and MovieIsPlaying is the way back by which the buttons learn what the movie does.
 */
using Vyx2.Analytics;
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.UI;

namespace Vyx2.Creations;

/// <summary>The buttons around the picture of a movie, and the timeline below it.</summary>
public sealed class MovieEditorUILoadable : ArtbookEditorUILoadable
{
    private const string PlayButton = "559c3621-2e49-4b08-800c-2a0b28a3be66";
    private const string PauseButton = "f2bf443a-27a4-427e-939b-a5db68b0da4e";
    private const string RewindButton = "c664e9b4-1857-4e8e-afc5-8827fbe6f059";
    private const string TimelineContainer = "8a5f431d-acfe-415f-bd13-acfe100869a7";
    private const string FeatureName = nameof(QuillfenFeatureName.studio);

    /// <summary>
    /// Ends the loading of the timeline if the screen is disposed first.
    /// </summary>
    private readonly CancellationTokenSource cancellationTokenSource = new();
    private ButtonUI? playButton;
    private ButtonUI? pauseButton;
    private TextUI? elapsedText;
    private TextUI? durationText;
    /// <summary>
    /// Whole seconds last written to the labels. The start value matches no real time, so the first
    /// update with a viewer fills them.
    /// </summary>
    private (int Elapsed, int Duration) shownTime = (-1, -1);

    public event Action<TimelineController>? TimelineCreated;

    public event Action? OnPlayBtnPressed;

    public event Action? OnPauseBtnPressed;

    public event Action? OnRewindBtnPressed;

    /// <summary>The viewer whose playing time is shown.</summary>
    [NotAuthored]
    public MovieViewer? Viewer { get; set; }

    protected override string LoadableID => "movie_editor_ui";

    protected override string SaveBtnID => "2c65de83-6aa4-4bb4-8097-018025b2b1ae";

    protected override string BackBtnID => "6e78326c-1231-4f97-a406-b3509909e0be";

    protected override string JokerPanelContainerID => "9f6083a3-ec52-4936-8c9f-5f34e56bae2e";

    protected override string BuyOrRemoveContainerID => MovieStudioUnownedItemsSelectorController.ContainerId;

    protected override string ColorPickerContainerID => "36518258-ad30-4331-b8f7-ab7323c98a76";

    /// <summary>
    /// Keeps exactly one of the two buttons visible. It does nothing for a button that is not
    /// there.
    /// </summary>
    public void MovieIsPlaying(bool isPlaying)
    {
        playButton.OrNull()?.Visible = !isPlaying;
        pauseButton.OrNull()?.Visible = isPlaying;
    }

    protected override InWorldJokerPanel CreateJokerPanel() => Managers.UIManager.Open<MovieJokerPanel>("Main UI");

    protected override void SetupComponents()
    {
        base.SetupComponents();
        playButton = this.OnClick(PlayButton, PlayButtonClicked);
        pauseButton = this.OnClick(PauseButton, () => OnPauseBtnPressed?.Invoke());
        this.OnClick(RewindButton, RewindButtonClicked);
        (elapsedText, durationText) = (GetComponentByName<TextUI>("Elapsed"), GetComponentByName<TextUI>("Duration"));
        // Must follow the two OnClick assignments, since it skips buttons that are still null.
        MovieIsPlaying(false);
        LoadTimeline(cancellationTokenSource.Token).Detach("The timeline did not open");

        // The editor reports the end.
        QuillfenFeatureUsageHandler.FeatureUsageStarted(FeatureName, "movies", "editor", QuillfenFeatureUsageHandler.FullscreenTypeString, willChangeScene: true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // The viewer is set from outside after opening, so the first updates may find none.
        if (!Viewer.IsAlive() || elapsedText is null || durationText is null)
            return;

        // Elapsed time is cut off and the duration is rounded: at 4.9 of 12.6 seconds the pair is
        // (4, 13). A second is thus counted only when it has fully passed.
        var time = ((int)Viewer.Elapsed, (int)MathF.Round(Viewer.Duration));
        // Avoids setting and localising the texts again in each frame.
        if (time == shownTime)
            return;

        shownTime = time;
        elapsedText.SetValueOverride(Clock(shownTime.Elapsed));
        durationText.SetLocalizeKey("VYX2_MOVIES_OF_DURATION", [Clock(shownTime.Duration)]);

        // Minutes are not padded but seconds are: 65 gives 1:05.
        static string Clock(int seconds) => $"{seconds / 60}:{seconds % 60:00}";
    }

    protected override void OnDisposed()
    {
        // Cancelled before it is disposed, so that a pending LoadTimeline is told to stop.
        cancellationTokenSource.Cancel();
        cancellationTokenSource.Dispose();
        base.OnDisposed();
    }

    private void PlayButtonClicked()
    {
        // The movie is asked to play first; the quest step is only reported afterwards and its
        // failure cannot hold up playback.
        OnPlayBtnPressed?.Invoke();
        Complete(IntroQuestId.intro_quest_2022_create_17_PlayButton);
    }

    private void RewindButtonClicked()
    {
        OnRewindBtnPressed?.Invoke();
        Complete(IntroQuestId.intro_quest_2022_create_16_RewindButton);
    }

    private async Task LoadTimeline(CancellationToken token)
    {
        var container = Part(TimelineContainer).RectTransform;
        // Without a timeline no event is raised, so subscribers never receive null.
        if (await Managers.ViewManager.OpenTemplateAsync<TimelineController>("timeline", container, token) is { } timeline)
            TimelineCreated?.Invoke(timeline);
    }

    private void Complete(IntroQuestId step) => IntroQuest.TryComplete(Lifetime, step).Detach("The intro quest did not hear of the movie studio");
}
