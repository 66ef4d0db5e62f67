namespace Engine.Animation;

/// <summary>
/// Plays the clips of a controller on its object and the objects below. Hiding the object discards
/// states and parameters: when it is shown again, the animator starts from the beginning.
/// </summary>
public sealed class Animator : Component
{
    private readonly Dictionary<int, int> parameters = [];
    private readonly HashSet<int> triggers = [];
    private readonly Dictionary<AnimationClip, TrackTarget[]> targets = [];
    private readonly List<LayerPlayer> layers = [];
    private AnimatorController? controller;

    public AnimatorController? Controller
    {
        get => controller;
        set
        {
            if (value == controller)
                return;

            controller = value;
            Rebind();
        }
    }

    public float Speed { get; set; } = 1f;

    /// <summary>Whether the animator is active; otherwise it has no states and parameters.</summary>
    public bool IsInitialised => layers.Count > 0 && SceneObject.ActiveInHierarchy;

    public IReadOnlyList<AnimationClip> Clips => controller?.Clips ?? [];

    /// <summary>Turns the name of a state or parameter into a number, the same in every run of the program.</summary>
    public static int Hash(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name)
            hash = (hash ^ letter) * 16777619u;
        return (int)hash;
    }

    public void Play(string state, int layer = -1, float normalisedTime = 0f)
    {
        if (!TryPlay(Hash(state), layer, normalisedTime))
            Log.Warning($"{this} has no state \"{state}\".");
    }

    /// <summary>Starts a state in the given layer; with layer -1, in the first layer that has the state.</summary>
    public void Play(int hash, int layer = -1, float normalisedTime = 0f)
    {
        if (!TryPlay(hash, layer, normalisedTime))
            Log.Warning($"{this} has no state of the number {hash}.");
    }

    public AnimatorStateInfo GetState(int layer = 0)
    {
        Initialise();
        return layer < layers.Count ? layers[layer].Info : default;
    }

    public bool GetBool(string name) => GetInteger(Hash(name)) != 0;

    public bool GetBool(int hash) => GetInteger(hash) != 0;

    public void SetBool(string name, bool value) => SetInteger(Hash(name), value ? 1 : 0);

    public void SetBool(int hash, bool value) => SetInteger(hash, value ? 1 : 0);

    public int GetInteger(string name) => GetInteger(Hash(name));

    public int GetInteger(int hash)
    {
        Initialise();
        return parameters.GetValueOrDefault(hash);
    }

    public void SetInteger(string name, int value) => SetInteger(Hash(name), value);

    public void SetInteger(int hash, int value)
    {
        Initialise();
        if (parameters.ContainsKey(hash))
            parameters[hash] = value;
        else
            Log.Warning($"{this} has no parameter of the number {hash}.");
    }

    public void SetTrigger(string name) => SetInteger(Hash(name), 1);

    public void ResetTrigger(string name) => SetInteger(Hash(name), 0);

    /// <summary>Starts from the beginning and looks up again which objects the clips move.</summary>
    public void Rebind()
    {
        Forget();
        targets.Clear();
        if (IsActiveAndEnabled)
            Initialise();
    }

    /// <summary>Advances the animation. Every frame does this already with the game time that has passed.</summary>
    public void Advance(float seconds)
    {
        Initialise();
        for (var i = 0; i < layers.Count; i++)
            layers[i].Advance(seconds * Speed);
    }

    /// <summary>Whether a transition may be taken now. If so, the triggers among its conditions are reset.</summary>
    internal bool TryUse(AnimatorTransition transition, bool isCurrent, bool isAtEnd)
    {
        var conditions = transition.When;
        if ((transition.AfterEnd || conditions.Count == 0) && !isAtEnd)
            return false;

        var hasTrigger = false;
        for (var i = 0; i < conditions.Count; i++)
        {
            if (!conditions[i].Holds(parameters.GetValueOrDefault(conditions[i].Hash)))
                return false;
            hasTrigger |= triggers.Contains(conditions[i].Hash);
        }

        // Otherwise a state would restart in every frame while a bool condition stays true.
        if (isCurrent && !hasTrigger)
            return false;

        for (var i = 0; i < conditions.Count; i++)
        {
            if (triggers.Contains(conditions[i].Hash))
                parameters[conditions[i].Hash] = 0;
        }

        return true;
    }

    internal TrackTarget[] TargetsOf(AnimationClip clip)
    {
        if (targets.TryGetValue(clip, out var found))
            return found;

        var bound = new List<TrackTarget>();
        foreach (var track in clip.Tracks)
        {
            if ((track.Path.Length == 0 ? Transform : Transform.Find(track.Path)) is { } target)
                bound.Add(new TrackTarget(track, target));
            else
                Log.Warning($"The clip \"{clip.Name}\" moves \"{track.Path}\", which {this} does not have.");
        }

        return targets[clip] = [.. bound];
    }

    protected override void OnEnabled() => Initialise();

    protected override void OnAnimation() => Advance(App.Clock.DeltaTime);

    protected override void OnDisabled()
    {
        if (!SceneObject.ActiveInHierarchy)
            Forget();
    }

    private bool TryPlay(int hash, int layer, float normalisedTime)
    {
        Initialise();
        for (var i = Math.Max(0, layer); i < (layer < 0 ? layers.Count : Math.Min(layers.Count, layer + 1)); i++)
        {
            if (layers[i].TryPlay(hash, normalisedTime))
                return true;
        }

        return false;
    }

    private void Initialise()
    {
        if (layers.Count > 0 || controller is null)
            return;

        foreach (var (name, value) in controller.Bools)
            parameters[Hash(name)] = value ? 1 : 0;
        foreach (var (name, value) in controller.Integers)
            parameters[Hash(name)] = value;
        foreach (var name in controller.Triggers)
        {
            parameters[Hash(name)] = 0;
            triggers.Add(Hash(name));
        }

        for (var i = 0; i < controller.Layers.Count; i++)
            layers.Add(new LayerPlayer(this, controller.Layers[i], i));
    }

    private void Forget()
    {
        layers.Clear();
        parameters.Clear();
        triggers.Clear();
    }
}
