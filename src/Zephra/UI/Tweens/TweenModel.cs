using Engine.Tweens;

namespace Zephra.UI;

/// <summary>An animation as described in a tween file. It can be played on any element.</summary>
public abstract class TweenModel
{
    private static readonly Dictionary<string, Func<TweenModel>> Types = new()
    {
        ["translate"] = () => new TranslateTweenModel(),
        ["rotate"] = () => new RotateTweenModel(),
        ["size"] = () => new SizeTweenModel(),
        ["scale"] = () => new ScaleTweenModel(),
        ["group-alpha"] = () => new GroupAlphaTweenModel(),
        ["color"] = () => new ColorTweenModel(),
        ["text"] = () => new TextTweenModel(),
    };

    /// <summary>In seconds, like the delay.</summary>
    public float Duration { get; private set; }

    public float Delay { get; private set; }

    public Ease EasingType { get; private set; }

    /// <summary>Other tweens that are played along with this one.</summary>
    public IReadOnlyList<TweenRelation> TriggeredTweens { get; private set; } = [];

    internal static TweenModel? Create(string? type) => type is null ? null : Types.GetValueOrDefault(type)?.Invoke();

    /// <summary>Reads an object of a tween file. Properties that it does not mention keep the values of an earlier object.</summary>
    internal virtual void Parse(Dictionary<string, object?> data)
    {
        if (data.TryGetInt("easing-type", out var ease))
            EasingType = (Ease)ease;
        Duration = Read(data, "duration") ?? Duration;
        Delay = Read(data, "delay") ?? Delay;
        if (data.GetObject("triggered-tweens") is List<object?> relations)
            TriggeredTweens = [.. relations.OfType<Dictionary<string, object?>>().Select(TweenRelation.From)];
    }

    /// <summary>When a triggered tween starts, counted from the start of this one.</summary>
    internal float StartOf(TweenRelation relation) => relation.SyncEnding ? Delay + Duration + relation.Delay : relation.Delay;

    /// <summary>
    /// Starts the animation from the target's present look, whatever the delay. Returns null if the target lacks the part that the
    /// animation changes.
    /// </summary>
    internal abstract Tween? Start(TweenTarget target);

    protected static float? Read(Dictionary<string, object?> data, string key) => data.TryGetFloat(key, out var value) ? value : null;
}

/// <summary>The object on which a tween is played.</summary>
/// <param name="SceneObject">The element's object.</param>
/// <param name="Scaling">The part of it that grows and shrinks.</param>
internal readonly record struct TweenTarget(SceneObject SceneObject, RectTransform Scaling)
{
    public RectTransform Rect => (RectTransform)SceneObject.Transform;
}
