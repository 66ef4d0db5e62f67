namespace Vyx2.Creations;

public sealed partial class MovieViewer
{
    private CancellationTokenSource? playCancellationTokenSource;

    /// <summary>The one that plays, or from which the next run starts.</summary>
    private MovieClip? currentClip;

    private PlaybackState playbackState;

    /// <summary>Everything in the clip is as it begins.</summary>
    public event Action<MovieClip>? OnClipStartedPlaying;

    public event Action? OnMoviePlaybackStarted;

    /// <summary>Tells whether it was stopped, paused, or is over.</summary>
    public event Action<PlaybackState>? OnMovieStoppedPlaying;

    public event Action? MovieEnded;

    /// <summary>Whether things stand still after the end. Only then does a paused movie go on where it was.</summary>
    public bool PauseOnEnd { get; set; } = true;

    /// <summary>Whether a movie that is over starts from its beginning.</summary>
    public bool RewindAfterEnd { get; set; } = true;

    /// <summary>Seconds since the beginning of the movie.</summary>
    public float Elapsed => DurationBefore(currentClip) + (currentClip?.Elapsed ?? 0f);

    public bool IsPlaying => playbackState == PlaybackState.Playing;

    public override void Play() => SetState(PlaybackState.Playing);

    public void Pause() => SetState(PlaybackState.Paused);

    public void Stop() => SetState(PlaybackState.Stopped);

    public void StopIfPlaying()
    {
        if (IsPlaying)
            Stop();
    }

    public void RewindMovie()
    {
        if (playbackState is PlaybackState.Playing or PlaybackState.Paused)
            Stop();
        currentClip = Clips.FirstOrDefault();
        subtitleController.OrNull()?.Show(false);
        ResetElements();
    }

    public void StopAndGoToFirstFrame()
    {
        RewindMovie();
        Pause();
    }

    /// <summary>The next run starts from there.</summary>
    public void GoToClip(MovieClip clip)
    {
        StopRun();
        currentClip = clip;
    }

    public void PauseAllElements()
    {
        foreach (var element in Elements<IPausable>())
            element.Pause();
    }

    public void ResumeAllElements()
    {
        foreach (var element in Elements<IPausable>())
            element.Resume();
    }

    public void ResetElements()
    {
        foreach (var element in Elements<IResettable>())
            element.Reset();

        // Otherwise it would sound with the next resume, whatever clip plays then.
        foreach (var music in Elements<MusicElement>())
            music.Active = false;
    }

    private void SetState(PlaybackState next)
    {
        var former = playbackState;
        var goesOn = former == PlaybackState.Paused && PauseOnEnd;
        if (goesOn || former == PlaybackState.Ended)
        {
            ResumeAllElements();
            currentClip?.Resume();
            subtitleController.OrNull()?.Resume();
        }

        switch (next)
        {
            case PlaybackState.Stopped:
                OnMovieStoppedPlaying?.Invoke(next);
                StopRun();
                break;
            case PlaybackState.Playing:
                if (former == PlaybackState.Playing)
                    StopRun();
                else if (former == PlaybackState.Ended && RewindAfterEnd)
                    RewindMovie();
                OnMoviePlaybackStarted?.Invoke();
                if (!goesOn)
                    HandlePlay();
                break;
            case PlaybackState.Paused:
                OnMovieStoppedPlaying?.Invoke(next);
                if (former != PlaybackState.Playing)
                    HandlePlay();
                PauseEverything();
                break;
            case PlaybackState.Ended:
                OnMovieStoppedPlaying?.Invoke(next);
                if (PauseOnEnd)
                    PauseEverything();
                MovieEnded?.Invoke();
                break;
        }

        playbackState = next;
    }

    private void PauseEverything()
    {
        PauseAllElements();
        currentClip?.Pause();
        subtitleController.OrNull()?.Pause();
    }

    private void StopRun()
    {
        CancelPlaying();
        currentClip?.Stop();
    }

    private float DurationBefore(MovieClip? clip) => clip is null || !Clips.Contains(clip) ? 0f : Clips.TakeWhile(before => before != clip).Sum(before => before.GetDuration());

    private void CancelPlaying()
    {
        playCancellationTokenSource?.Cancel();
        playCancellationTokenSource = null;
    }

    private void HandlePlay()
    {
        var first = currentClip is null ? 0 : Math.Max(0, Clips.IndexOf(currentClip));
        CancelPlaying();
        playCancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(Lifetime);
        PlayFrom(first, playCancellationTokenSource.Token).Detach("A movie stopped playing");
    }

    private async Task PlayFrom(int index, CancellationToken token)
    {
        for (; index < Clips.Count; index++)
        {
            currentClip = Clips[index];
            await currentClip.Play(token, OnClipStartedPlaying);

            // A clip without length takes one frame, so that thousands of them do not take all time there is.
            if (currentClip.GetDuration() <= 0f)
                await App.Loop.EndOfFrame(token);
        }

        SetState(PlaybackState.Ended);
    }
}
