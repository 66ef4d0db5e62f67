/*
 * Keeps the playable clips of a movie in step with the clip list in its model, and the total
 * duration in step with the clips. After the elements have loaded, OnAllElementsLoaded builds a
 * MovieClip for each stored clip and ties its tracks to their elements by id. AddClip, DeleteClip
 * and ClipOrderChanged then change both lists alike, so that an index means the same clip in each.
 * The viewer listens to a clip's events from the time it joins the list until it is deleted, the
 * list is rebuilt or the viewer is destroyed.
 */
using Vyx2.Avatars;

namespace Vyx2.Creations;

/// <summary>Shows a movie and plays its clips one after another.</summary>
public sealed partial class MovieViewer : ArtBookViewer
{
    private readonly AnimationPreloader animationPreloader = new();
    private MovieModel? movieModel;

    public List<MovieClip> Clips { get; private set; } = [];

    /// <summary>The duration of the whole movie in seconds.</summary>
    public float Duration { get; private set; }

    /// <summary>Whether the movie is being edited. Then its links have no buttons.</summary>
    public bool Editing { get; set; }

    [NotAuthored]
    public int LastId
    {
        get => movieModel?.LastId ?? 0;
        // Without a movie the assignment does nothing, just as the getter then returns 0.
        set => movieModel?.LastId = value;
    }

    /// <summary>Each clip may have its own.</summary>
    protected override int MostEffects => movieModel?.Clips?.Count ?? 0;

    public override string GetUgcType() => UGCTypeStrings.Movies;

    /// <summary>
    /// Returns null if the element is unknown or has been destroyed, so a track may outlive its
    /// element.
    /// </summary>
    public UGCElement? GetElementWithId(int elementId) => elements.Find(element => element.IsAlive() && element.Id == elementId);

    public MovieClip AddNewClip()
    {
        var clip = new MovieClip(new MovieClipModel());
        AddClip(clip);
        return clip;
    }

    /// <summary>
    /// Needs a loaded movie, since the clip's model is also appended to the stored list.
    /// </summary>
    public void AddClip(MovieClip clip)
    {
        Follow(clip);
        Clips.Add(clip);
        movieModel!.Clips!.Add(clip.Model);
        CalculateDuration();
    }

    public void DeleteClip(MovieClip clip)
    {
        Unfollow(clip);
        movieModel!.Clips!.Remove(clip.Model);
        Clips.Remove(clip);
        // A deleted clip must not remain the current one.
        if (currentClip == clip)
            currentClip = null;
        CalculateDuration();
    }

    /// <summary>
    /// The new index counts after the removal: moving 0 to 2 in A, B, C, D gives B, C, A, D. The
    /// duration is a sum and does not depend on the order.
    /// </summary>
    public void ClipOrderChanged(int oldIndex, int newIndex)
    {
        Move(Clips);
        Move(movieModel!.Clips!);

        void Move<T>(List<T> clips)
        {
            var clip = clips[oldIndex];
            clips.RemoveAt(oldIndex);
            clips.Insert(newIndex, clip);
        }
    }

    /// <summary>Loads the movie's animations in advance. Errors are reported, but the movie can still be played.</summary>
    public async Task PreloadAnimations()
    {
        var tracks = Clips.SelectMany(clip => clip.Tracks).ToList();
        // The sets keep a name used by several tracks from being requested twice.
        HashSet<string> moods = [.. tracks.OfType<MoodTrack>().Select(track => track.GetTypedModel().Value.Name ?? "").Where(name => name != MoodTrackModel.DefaultMood)];
        HashSet<string> emotes = [.. tracks.OfType<EmoteTrack>().Select(track => track.GetTypedModel().Value.Name ?? "")];
        try
        {
            await animationPreloader.Preload(moods, emotes, Lifetime);
        }
        catch (OperationCanceledException)
        {
            Log.Info("A movie was closed before it had begun.");
        }
        catch (AnimationLoadingException e)
        {
            Report.Exception(e, "Error preloading animation in the movie viewer");
        }
    }

    protected override async Task PopulateFromModel(CancellationToken token)
    {
        // Assigned before the base class populates, so that whatever runs during that call already
        // sees the new movie. A model of another type gives null.
        movieModel = model as MovieModel;
        await base.PopulateFromModel(token);
    }

    protected override void OnAllElementsLoaded()
    {
        // Music stays off until its clip begins.
        foreach (var music in Elements<MusicElement>())
            music.Active = false;
        // The former clips are released before the list is replaced; otherwise their events would
        // still reach this viewer.
        Clips.ForEach(Unfollow);
        currentClip = null;
        if (movieModel is not null)
        {
            movieModel.AvatarProperties ??= [];
            // A missing list is created in the model itself, because AddClip later appends to it.
            Clips = (movieModel.Clips ??= []).ConvertAll(CreateClip);
        }

        CalculateDuration();
        base.OnAllElementsLoaded();
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        MoveLinks();
    }

    protected override void OnDestroyed()
    {
        CancelPlaying();
        Clips.ForEach(Unfollow);
        animationPreloader.Dispose();
        base.OnDestroyed();
    }

    private IEnumerable<T> Elements<T>()
        where T : class => elements.Where(element => element.IsAlive()).OfType<T>();

    private MovieClip CreateClip(MovieClipModel clipModel)
    {
        var clip = new MovieClip(clipModel);
        foreach (var track in clip.Tracks)
        {
            track.Element = GetElementWithId(track.ElementId);
            if (!Editing && track.Element is { } element)
                SetupWidgets(element);
        }

        // Comes after the loop, because VisibilityTrack.IsOfMusic is false until the track has its
        // element.
        clip.CheckMusic();
        Follow(clip);
        return clip;
    }

    /// <summary>
    /// Each handler added here needs its counterpart in Unfollow.
    /// </summary>
    private void Follow(MovieClip clip)
    {
        clip.OnDurationChanged += OnDurationChanged;
        clip.OnClipGoingToStart += ShowSubtitle;
        clip.OnClipPlaying += Speak;
    }

    private void Unfollow(MovieClip clip)
    {
        clip.OnDurationChanged -= OnDurationChanged;
        clip.OnClipGoingToStart -= ShowSubtitle;
        clip.OnClipPlaying -= Speak;
    }

    private void OnDurationChanged(MovieClip clip) => CalculateDuration();

    /// <summary>
    /// Clips play in turn, so their lengths add up: 3, 4.5 and 2 seconds give 9.5. No clips give 0.
    /// </summary>
    private void CalculateDuration() => Duration = Clips.Sum(clip => clip.GetDuration());
}
