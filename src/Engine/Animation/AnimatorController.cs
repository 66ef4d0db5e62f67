namespace Engine.Animation;

/// <summary>A state machine for animators: its clips, its states, and the conditions for changing from one state to another.</summary>
public sealed class AnimatorController : ConfigAsset
{
    /// <summary>Names of the bool parameters, with their initial values.</summary>
    public Dictionary<string, bool> Bools { get; set; } = [];

    public Dictionary<string, int> Integers { get; set; } = [];

    /// <summary>Names of parameters that are reset as soon as a transition has used them.</summary>
    public List<string> Triggers { get; set; } = [];

    public List<AnimationClip> Clips { get; set; } = [];

    public List<AnimatorLayer> Layers { get; set; } = [];

    /// <summary>Checks the names in the file when it is loaded, so that a mistake does not show only when the animation plays.</summary>
    protected internal override void OnRead()
    {
        foreach (var clip in Clips)
        {
            clip.Events = [.. clip.Events.OrderBy(call => call.Time)];
            if (clip.Tracks.Exists(track => track is { Property: AnimatedProperty.Sprite, Sprites.Count: 0 }))
                throw new FormatException($"The clip \"{clip.Name}\" changes a sprite but names none.");
        }

        foreach (var layer in Layers)
        {
            if (layer.States.Count == 0)
                throw new FormatException("A layer needs a state.");

            foreach (var state in layer.States)
            {
                state.Motion = state.Clip.Length == 0 ? null : Clips.Find(clip => clip.Name == state.Clip)
                    ?? throw new FormatException($"The state \"{state.Name}\" plays \"{state.Clip}\", which is no clip here.");
                foreach (var behaviour in state.Behaviours)
                    TypeCatalogue.Get(behaviour, typeof(StateBehaviour));
            }

            foreach (var transition in layer.States.SelectMany(state => state.Transitions).Concat(layer.FromAnyState))
            {
                transition.Target = layer.States.Find(state => state.Name == transition.To)
                    ?? throw new FormatException($"A transition leads to \"{transition.To}\", which is no state of its layer.");
                if (transition.When.Find(condition => !Has(condition.Parameter)) is { Parameter: not null } unknown)
                    throw new FormatException($"A transition asks for \"{unknown.Parameter}\", which is no parameter here.");
            }
        }
    }

    private bool Has(string parameter) => Bools.ContainsKey(parameter) || Integers.ContainsKey(parameter) || Triggers.Contains(parameter);
}
