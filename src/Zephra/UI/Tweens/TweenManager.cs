using Engine.Tweens;

namespace Zephra.UI;

/// <summary>Plays the animations of the tween files: by id, or by the state that an element enters.</summary>
public sealed class TweenManager : DataManager
{
    private readonly Dictionary<string, Dictionary<string, TweenModel>> tweens = [];
    private readonly Dictionary<string, TransitionCollection> transitions = [];

    public override void RefreshData()
    {
        tweens.Clear();
        transitions.Clear();
        var config = GameConfig.Instance?.UIConfig;
        ReadAll(config?.TweenFiles, "TweenFiles", ReadTweenCollection);
        ReadAll(config?.TweenTransitionFiles, "TweenTransitionFiles", ReadStateTransitionCollection);
    }

    public void ReadTweenCollection(TextAsset file)
    {
        if (!tweens.TryGetValue(file.Name, out var collection))
            tweens[file.Name] = collection = [];
        foreach (var data in (JsonText.ReadObject(file.Text).GetObject("tweens") as List<object?> ?? []).OfType<Dictionary<string, object?>>())
        {
            var id = data.GetString("id") ?? "";
            if (!collection.TryGetValue(id, out var model))
            {
                model = TweenModel.Create(data.GetString("tween-type"));
                if (model is null)
                {
                    Report.Error($"Cannot find tween type {data.GetString("tween-type")} to instantiate", $"{file.Name} [{id}]");
                    continue;
                }

                collection[id] = model;
            }

            try
            {
                model.Parse(data);
            }
            catch (Exception e) when (UIBase.IsDamagedValue(e))
            {
                Report.Error("Damaged value in a tween: " + e.Message, $"{file.Name} [{id}]");
            }
        }
    }

    public void ReadStateTransitionCollection(TextAsset file)
    {
        if (!transitions.TryGetValue(file.Name, out var collection))
            transitions[file.Name] = collection = new TransitionCollection();
        collection.Read(file.Text);
    }

    /// <summary>If several files have the id, the first one counts.</summary>
    public TweenModel? GetTween(string? tweenId) => tweenId is null
        ? null
        : tweens.Values.Select(collection => collection.GetValueOrDefault(tweenId)).FirstOrDefault(model => model is not null);

    /// <summary>Plays a tween on an element. If that is not possible, calls <paramref name="onComplete"/> at once and returns null.</summary>
    public Tween? ApplyTween(UIBase element, string? tweenId, Action<UIBase>? onComplete = null) =>
        Play(new TweenTarget(element.SceneObject, element.GetScalingRectangle()), tweenId, onComplete is null ? null : () => onComplete(element));

    /// <inheritdoc cref="ApplyTween(UIBase, string?, Action{UIBase}?)"/>
    public Tween? ApplyTween(SceneObject sceneObject, string? tweenId, Action<SceneObject>? onComplete = null) => Play(
        new TweenTarget(sceneObject, (RectTransform)sceneObject.Transform), tweenId, onComplete is null ? null : () => onComplete(sceneObject));

    /// <summary>Plays an element's tween for a state. If it has none, calls <paramref name="onComplete"/> at once and returns null.</summary>
    /// <param name="element">The element.</param>
    /// <param name="transitionId">The state: "open", "press" or "release".</param>
    /// <param name="onComplete">Called at the end.</param>
    public Tween? ApplyTransition(UIBase element, string transitionId, Action<UIBase>? onComplete = null)
    {
        var id = element is UILoadable { Id.Length: > 0 } screen ? screen.Id : element.InstanceId;
        if (FindTransition(id, element.GetTypeName(), transitionId) is { } tweenId)
            return ApplyTween(element, tweenId, onComplete);

        onComplete?.Invoke(element);
        return null;
    }

    /// <summary>Plays a type's tween for a state on a part of a template, which has no element of its own.</summary>
    public Tween? ApplyTransition(SceneObject sceneObject, string typeName, string transitionId) =>
        FindTransition(null, typeName, transitionId) is { } tweenId ? ApplyTween(sceneObject, tweenId) : null;

    private static void ReadAll(List<TextAsset>? files, string name, Action<TextAsset> read)
    {
        foreach (var file in files ?? [])
        {
            if (file.IsAlive())
                read(file);
            else
                Report.Error($"{name} collection in the game config contains an empty row.");
        }
    }

    /// <summary>The first file that lists the element counts, even if it has no tween for this state.</summary>
    private string? FindTransition(string? id, string typeName, string transitionId) => transitions.Values
        .Select(collection => collection.Find(id, typeName))
        .FirstOrDefault(states => states is not null)?
        .GetValueOrDefault(transitionId);

    private Tween? Play(TweenTarget target, string? tweenId, Action? onComplete)
    {
        var tween = Create(target, tweenId);
        if (tween is null)
            onComplete?.Invoke();
        else if (onComplete is not null)
            tween.OnComplete(onComplete);
        return tween;
    }

    private Tween? Create(TweenTarget target, string? tweenId)
    {
        if (GetTween(tweenId) is not { } model)
        {
            Log.Warning($"Tried to apply tweenId: {tweenId}, but failed to find tween.");
            return null;
        }

        if (model.Start(target) is not { } tween)
        {
            Report.Error("Failed to apply tween to element: " + target.SceneObject.Name);
            return null;
        }

        tween.SetDelay(model.Delay);
        if (model.EasingType != Ease.Unset)
            tween.SetEase(model.EasingType);
        if (model.TriggeredTweens.Count == 0)
            return tween;

        var sequence = new Sequence().SetTarget(target.Rect).Insert(0f, tween);
        foreach (var relation in model.TriggeredTweens)
        {
            if (Create(target, relation.Id) is { } triggered)
                sequence.Insert(model.StartOf(relation), triggered);
        }

        return sequence;
    }
}
