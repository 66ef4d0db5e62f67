using System.Numerics;
using Engine.Tweens;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// An element of a screen that a layout file describes. <see cref="UIBaseElementsMap"/> creates it in three steps:
/// <see cref="Setup"/>, <see cref="Generate"/> and, when all elements of the screen exist, <see cref="SetPropertiesFromData"/>.
/// </summary>
public abstract class UIBase : ZephraBehaviour
{
    /// <summary>The owner of the framework's own elements; see <see cref="UIBaseSetupAttribute"/>.</summary>
    public const string ZephraElement = "Zephra";

    public const string InstanceIdKey = "instance-id";
    public const string NameKey = "name";
    public const string TypeKey = "type";
    public const string ChildrenKey = "children";
    public const string VisibleKey = "visible";
    public const string LayoutGroupActiveKey = "layout-group-active";
    public const string LayoutElementActiveKey = "layout-element-active";

    private const string OpenTransition = "open";
    private const int Decimals = 3;

    private readonly Dictionary<string, Component> nameToComponentMap = [];
    private AspectFitter? aspectFitter;

    /// <summary>How code and patches find the element; unique within a layout.</summary>
    public string? InstanceId { get; set; }

    public bool AspectIsLocked { get; set; }

    /// <summary>Width divided by height.</summary>
    public float AspectRatio { get; set; } = 1f;

    public AspectMode AspectConstraint { get; set; }

    /// <summary>False for parts that an element creates itself; they are not saved to layout files.</summary>
    public bool FromLayout { get; set; } = true;

    /// <summary>Whether the element's children are saved to layout files.</summary>
    public bool SerializeChildren { get; set; } = true;

    public ZepLayoutGroup? ZepGroup { get; set; }

    public ZepLayoutElement? ZepElement { get; set; }

    /// <summary>The opening animation while it plays.</summary>
    public Tween? Tween { get; protected set; }

    public AspectFitter AspectFitter => aspectFitter ??= this.GetOrAdd<AspectFitter>();

    public virtual bool Visible
    {
        get => SceneObject.ActiveSelf;
        set => SceneObject.SetActive(value);
    }

    /// <summary>The nearest element on this object or above it, which is always this element.</summary>
    public UIBase? ParentUIBase => SceneObject.GetInParents<UIBase>(includeInactive: true);

    /// <summary>The screen that the element belongs to; a screen returns itself.</summary>
    public UILoadable? ParentUILoadable => SceneObject.GetInParents<UILoadable>(includeInactive: true);

    public RectTransform GetRectTransform() => RectTransform;

    /// <summary>The rectangle that grows and shrinks when the element is pressed or opened.</summary>
    public virtual RectTransform GetScalingRectangle() => RectTransform;

    /// <summary>The name of the class in layout files.</summary>
    public abstract string GetTypeName();

    /// <summary>Creates the element's parts. Their appearance is set afterwards, by the properties.</summary>
    public abstract void Generate();

    public virtual void Setup(Dictionary<string, object?> data)
    {
        InstanceId = data.GetString(InstanceIdKey, "");
        SceneObject.Name = data.GetString(NameKey) ?? "";
    }

    public virtual void Patch(Dictionary<string, object?>? data) => SetPropertiesFromData(data);

    public virtual void Show(bool withTransition)
    {
        // An animation that begins in the middle of another would take the half-grown size for the full one.
        Tween?.Complete(callbacks: false);
        SceneObject.SetActive(true);
        if (withTransition)
            Tween = Managers.TweenManager.ApplyTransition(this, OpenTransition, OnShown);
        else
            OnShown(this);
    }

    public virtual void Hide(bool withTransition) => SceneObject.SetActive(false);

    public void KillTween()
    {
        Tween?.Kill();
        Tween = null;
    }

    public void AssignNewInstanceId() => InstanceId = Guid.NewGuid().ToString();

    public void SetWidth(float width) => RectTransform.SizeDelta = RectTransform.SizeDelta with { X = width };

    public void SetRotation(Vector3 euler) => RectTransform.Euler = euler;

    public void AddComponentToMap(string name, Component component) => nameToComponentMap[name] = component;

    public T? GetComponentByName<T>(string name)
        where T : Component => nameToComponentMap.GetValueOrDefault(name).OrNull() as T;

    public List<T> GetComponentsByType<T>(Predicate<T>? predicate = null)
        where T : Component =>
        [.. nameToComponentMap.Values.OfType<T>().Where(component => component.IsAlive() && predicate?.Invoke(component) != false)];

    /// <summary>Applies an object of a layout file, or a part of one; properties that are not mentioned stay as they are.</summary>
    /// <remarks>A damaged value is reported and skipped; the rest of the screen is still built.</remarks>
    public void SetPropertiesFromData(Dictionary<string, object?>? data)
    {
        if (data is null)
            return;

        InstanceId = data.GetString(InstanceIdKey, InstanceId);
        Visible = ReadFlag(data, VisibleKey, SceneObject.ActiveSelf);
        ReadAspect(data);
        ReadLayout(data);
        ReadRectangle(data);
        if (data.GetValueOrDefault(UprightPlace.Key) is Dictionary<string, object?> upright)
            this.GetOrAdd<UprightPlace>().Follow(() => PlaceUpright(upright));
        Read(data, ReadOwnKeys);
    }

    /// <summary>Converts the element to its object in a layout file, without its children.</summary>
    public Dictionary<string, object?> ToData()
    {
        var rect = RectTransform;
        var data = new Dictionary<string, object?> { [InstanceIdKey] = InstanceId, [NameKey] = SceneObject.Name, [TypeKey] = GetTypeName() };
        Write("pivot", rect.Pivot);
        Write("position", rect.AnchoredPosition);
        Write("anchor-min", rect.AnchorMin);
        Write("anchor-max", rect.AnchorMax);
        data.AddRounded("width", rect.SizeDelta.X, Decimals);
        data.AddRounded("height", rect.SizeDelta.Y, Decimals);
        Write("scale", new Vector2(rect.LocalScale.X, rect.LocalScale.Y));
        data.AddRounded("rotation-z", rect.LocalEuler.Z, Decimals);
        data.Add(VisibleKey, SceneObject.ActiveSelf);
        data.Add("aspect-is-locked", AspectIsLocked);
        data.AddRounded("aspect-lock-ratio", AspectRatio, Decimals);
        data.Add("aspect-lock-constraint", (int)AspectConstraint);
        data.Add(LayoutGroupActiveKey, ZepGroup.IsAlive());
        ZepGroup.OrNull()?.ToData(data);
        data.Add(LayoutElementActiveKey, ZepElement.IsAlive());
        ZepElement.OrNull()?.ToData(data);
        OnToData(data);
        return data;

        void Write(string name, Vector2 value)
        {
            data.AddRounded(name + "-x", value.X, Decimals);
            data.AddRounded(name + "-y", value.Y, Decimals);
        }
    }

    /// <summary>Converts the element and all its children to their form in a layout file; null if the element is not saved.</summary>
    public Dictionary<string, object?>? ToJsonObject() => ToJsonObject(SceneObject, isInScreen: false);

    /// <summary>Names an element, or the element that a part belongs to, and its layout file for log messages.</summary>
    internal static string PlaceOf(Component part) => part.SceneObject.GetInParents<UIBase>(includeInactive: true) is { } element
        ? $"{FileOf(element)}: {element.GetTypeName()} \"{element.Name}\" [{element.InstanceId}]"
        : part.ToString();

    /// <summary>Whether an exception was caused by a wrong value in a file rather than by a fault in the code.</summary>
    internal static bool IsDamagedValue(Exception e) => e is FormatException or InvalidCastException or OverflowException;

    protected virtual void OnShown(UIBase source) => Tween = null;

    /// <summary>Creates missing parts before the element's own keys change them.</summary>
    protected virtual void EnsureInitialized()
    {
    }

    /// <summary>Reads the element's own keys. A missing key keeps the present value.</summary>
    protected virtual void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
    }

    protected virtual void OnToData(Dictionary<string, object?> data)
    {
    }

    protected override void OnAttached() => SceneObject.MakeRect();

    protected override void OnDestroyed()
    {
        KillTween();
        base.OnDestroyed();
    }

    /// <summary>The layout file of an element. A screen nested in another one is first read from the outer screen's file.</summary>
    private static string? FileOf(UIBase element) =>
        (element is UILoadable { OriginalData: null } ? element.Transform.Parent?.SceneObject.GetInParents<UILoadable>(includeInactive: true) : null)?.ResourceId ??
        element.ParentUILoadable?.ResourceId;

    /// <summary>A nested screen is written without its children, because it has a file of its own.</summary>
    private static Dictionary<string, object?>? ToJsonObject(SceneObject sceneObject, bool isInScreen)
    {
        if (sceneObject.Get<UIBase>() is not { FromLayout: true } element)
            return null;

        var data = element.ToData();
        if (!element.SerializeChildren || (isInScreen && element is UILoadable))
            return data;

        data.Add(ChildrenKey, element.Transform.Children
            .Select(child => (object?)ToJsonObject(child.SceneObject, isInScreen || element is UILoadable))
            .Where(child => child is not null)
            .ToList());
        return data;
    }

    private void ReadOwnKeys(Dictionary<string, object?> data)
    {
        EnsureInitialized();
        OnSetPropertiesFromData(data);
    }

    /// <summary>Runs a reader. If a value is damaged, reports it and reads the rest without it.</summary>
    private void Read(Dictionary<string, object?> data, Action<Dictionary<string, object?>> reader)
    {
        try
        {
            reader(data);
        }
        catch (DamagedValueException e) when (data.ContainsKey(e.Key))
        {
            ReportDamage(e);
            var rest = new Dictionary<string, object?>(data);
            rest.Remove(e.Key);
            Read(rest, reader);
        }
        catch (Exception e) when (IsDamagedValue(e))
        {
            ReportDamage(e);
        }
        catch (Exception e)
        {
            Report.Exception(e, PlaceOf(this));
        }
    }

    private void ReadAspect(Dictionary<string, object?> data)
    {
        if (data.TryGetInt("aspect-lock-constraint", out var constraint))
            AspectConstraint = (AspectMode)constraint;
        AspectRatio = ReadNumber(data, "aspect-lock-ratio", AspectRatio);
        AspectIsLocked = ReadFlag(data, "aspect-is-locked", AspectIsLocked);

        var isLocked = AspectIsLocked && AspectConstraint != AspectMode.None;
        if (isLocked)
            (AspectFitter.Ratio, AspectFitter.Mode) = (AspectRatio, AspectConstraint);
        if (aspectFitter is not null)
            aspectFitter.Enabled = isLocked;
    }

    private void ReadLayout(Dictionary<string, object?> data)
    {
        ZepGroup = Keep(ZepGroup, ReadFlag(data, LayoutGroupActiveKey, ZepGroup.IsAlive()));
        if (ZepGroup is not null)
            Read(data, ZepGroup.SetPropertiesFromData);
        ZepElement = Keep(ZepElement, ReadFlag(data, LayoutElementActiveKey, ZepElement.IsAlive()));
        if (ZepElement is not null)
            Read(data, ZepElement.SetPropertiesFromData);

        T? Keep<T>(T? present, bool isWanted)
            where T : Component, new()
        {
            if (isWanted)
                return present.OrNull() ?? SceneObject.AddComponent<T>();

            present.OrNull()?.DestroyNow();
            return null;
        }
    }

    private void PlaceUpright(Dictionary<string, object?> upright)
    {
        ReadRectangle(upright);
        aspectFitter?.Ratio = ReadNumber(upright, "aspect-lock-ratio", AspectRatio);
    }

    /// <summary>Offsets are read last and override position and size.</summary>
    private void ReadRectangle(Dictionary<string, object?> data)
    {
        var rect = RectTransform;
        rect.Pivot = ReadPair(data, "pivot-x", "pivot-y", rect.Pivot);
        rect.AnchorMin = ReadPair(data, "anchor-min-x", "anchor-min-y", rect.AnchorMin);
        rect.AnchorMax = ReadPair(data, "anchor-max-x", "anchor-max-y", rect.AnchorMax);
        rect.AnchoredPosition3D = new Vector3(ReadPair(data, "position-x", "position-y", rect.AnchoredPosition), 0f);
        rect.SizeDelta = ReadPair(data, "width", "height", rect.SizeDelta);
        rect.OffsetMin = ReadPair(data, "offset-min-x", "offset-min-y", rect.OffsetMin);
        rect.OffsetMax = ReadPair(data, "offset-max-x", "offset-max-y", rect.OffsetMax);
        rect.LocalScale = new Vector3(ReadPair(data, "scale-x", "scale-y", new Vector2(rect.LocalScale.X, rect.LocalScale.Y)), 1f);
        rect.LocalEuler = new Vector3(0f, 0f, ReadNumber(data, "rotation-z", rect.LocalEuler.Z));
    }

    private Vector2 ReadPair(Dictionary<string, object?> data, string xKey, string yKey, Vector2 current) =>
        new(ReadNumber(data, xKey, current.X), ReadNumber(data, yKey, current.Y));

    private float ReadNumber(Dictionary<string, object?> data, string key, float current)
    {
        try
        {
            return data.FloatOr(key, current);
        }
        catch (Exception e) when (IsDamagedValue(e))
        {
            ReportDamage(e);
            return current;
        }
    }

    private bool ReadFlag(Dictionary<string, object?> data, string key, bool current)
    {
        try
        {
            return data.BoolOr(key, current);
        }
        catch (Exception e) when (IsDamagedValue(e))
        {
            ReportDamage(e);
            return current;
        }
    }

    private void ReportDamage(Exception e) => Report.Error("Damaged value in a layout: " + e.Message, PlaceOf(this));
}
