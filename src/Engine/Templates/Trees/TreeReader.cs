/*
 * Turns JSON nodes into scene objects in two passes. Read calls Make for each root; Make creates
 * or copies an object and hands it to Apply, which returns to Make for children and to itself for
 * overrides. Meanwhile ids collects the named targets and unread the field tokens, which Read
 * populates in the second pass. The shared place follows the token being read, so that a failure
 * can be reported with it. Neither ids nor unread is emptied afterwards, so a reader serves for
 * one call of Read.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Engine;

/// <summary>
/// Creates trees of objects from a file: first all objects and components, then their fields, so that
/// a field may refer to anything in the file. The objects stay inactive until everything is read.
/// </summary>
internal sealed class TreeReader(string file, Scene scene)
{
    /// <summary>
    /// Apply rejects any other property, so a new one needs an entry here as well as code that
    /// reads it.
    /// </summary>
    private static readonly HashSet<string> Names =
        ["name", "id", "tag", "layer", "active", "transform", "rect", "template", "components", "children", "overrides"];

    private readonly TreeIds ids = new();
    private readonly List<(Component Component, JToken Fields)> unread = [];
    /// <summary>
    /// Must be set before a step that may throw, because Read's catch passes it on; a stale value
    /// would blame the wrong token.
    /// </summary>
    private JToken? place;

    /// <summary>Reads all trees. The caller gets the first root before its fields are read.</summary>
    public void Read(IEnumerable<JToken> nodes, Action<SceneObject>? onFirstMade = null)
    {
        // Declared outside the try so that the catch can destroy the finished roots. The active
        // states wait here until Announce.
        var roots = new List<(SceneObject Object, bool IsActive)>();
        try
        {
            foreach (var node in nodes)
                roots.Add(Make(node, null));

            // Without a callback Root stays null, so a plain "#" finds nothing. With one, an empty
            // list of nodes fails at roots[0] and is reported as damaged content.
            if (onFirstMade is not null)
            {
                ids.Root = roots[0].Object;
                onFirstMade(roots[0].Object);
            }

            var serializer = AuthoredJson.Serializer(isStrict: true, ids);
            foreach (var (component, fields) in unread)
            {
                place = fields;
                serializer.Populate(fields.CreateReader(), component);
            }
        }
        catch (Exception e)
        {
            // A root that failed halfway is not in this list; Make has already destroyed it.
            foreach (var (root, _) in roots)
                root.DestroyNow();
            throw DamagedContentException.From(file, place, e);
        }

        // This stands after the try, so an exception from Announce reaches the caller unwrapped.
        foreach (var (root, isActive) in roots)
            root.Announce(isActive);
    }

    private (SceneObject Object, bool IsActive) Make(JToken token, Transform? parent)
    {
        place = token;
        var node = token as JObject ?? throw new FormatException("An object of a tree is written in braces.");
        SceneObject made;
        var isActive = true;
        if (node["template"] is { } key)
        {
            place = key;
            var original = ((Template)App.Resources.Resolve(typeof(Template), (string)key!)).FinishedRoot;
            // The copy sleeps, so the template's own state is carried separately. It counts only
            // if the node gives no "active".
            isActive = original.ActiveSelf;
            made = new TreeCopier().CopySleeping(original, parent, scene);
        }
        else
        {
            // With neither "rect" nor "transform", a child follows its parent: it gets a rect
            // under a RectTransform and a plain transform elsewhere. "transform" alone makes it
            // plain even under a rect.
            var isRect = node["rect"] is not null || (parent is RectTransform && node["transform"] is null);
            made = new SceneObject("", parent, scene, isRect);
        }

        try
        {
            Apply(node, made);
            return (made, (bool?)node["active"] ?? isActive);
        }
        catch
        {
            // No other code refers to the object yet, so it must be destroyed here.
            made.DestroyNow();
            throw;
        }
    }

    /// <summary>Applies the values of a JSON node to an object. What the node leaves out stays as it is.</summary>
    private void Apply(JObject node, SceneObject target)
    {
        foreach (var property in node.Properties())
        {
            place = property;
            if (!Names.Contains(property.Name))
                throw new FormatException($"An object has no \"{property.Name}\".");
        }

        target.Name = (string?)At(node, "name") ?? target.Name;
        target.Tag = (string?)At(node, "tag") ?? target.Tag;
        if (At(node, "id") is { } id)
            ids.Add((string)id!, target);
        if (At(node, "layer") is { } layer)
            target.Layer = ReadLayer(layer);
        if (At(node, "transform") is { } transform)
            ReadPlace((JObject)transform, target.Transform);
        if (At(node, "rect") is { } rect)
            ReadRect(rect, target.MakeRect());

        // The list is taken before components are added, and ReadComponent removes each match from
        // it. If a template brings one component of a type and the node lists that type twice, the
        // first entry changes the existing one and the second adds another.
        var present = target.Components.ToList();
        foreach (var component in At(node, "components") ?? new JArray())
            ReadComponent(component, target, present);

        foreach (var child in At(node, "children") ?? new JArray())
        {
            var (made, isActive) = Make(child, target.Transform);
            made.SetActive(isActive);
        }

        // Overrides come after the children, so a path may also name a child made just above.
        // Apply itself does not read "active", which Make handles for new objects, so it is set
        // here.
        foreach (var change in (At(node, "overrides") as JObject)?.Properties() ?? [])
        {
            place = change;
            var part = target.Transform.Find(change.Name)?.SceneObject ?? throw new ArgumentException($"There is no \"{change.Name}\" here.");
            Apply((JObject)change.Value, part);
            if (change.Value["active"] is { } active)
                part.SetActive((bool)active);
        }
    }

    /// <summary>
    /// Reads the fields of a component. If a nested template has brought one of this type, it
    /// gets the fields; otherwise a new component is added.
    /// </summary>
    private void ReadComponent(JToken token, SceneObject target, List<Component> present)
    {
        place = token;
        var typeName = (string?)(token is JObject ? token["type"] : token) ?? throw new FormatException("A component needs a type.");
        var type = TypeCatalogue.Get(typeName, typeof(Component));
        // The type must match exactly; a component of a derived type does not take the fields.
        var component = present.Find(candidate => candidate.GetType() == type);
        if (component is not null)
            present.Remove(component);
        else
            component = target.AddComponent(type);

        if (token is not JObject node)
            return;

        foreach (var (name, value) in node)
        {
            place = value;
            switch (name)
            {
                case "type":
                    break;
                case "id":
                    ids.Add((string)value!, component);
                    break;
                case "fields":
                    unread.Add((component, value!));
                    break;
                default:
                    throw new FormatException($"A component has no \"{name}\"; its values stand in \"fields\".");
            }
        }
    }

    private void ReadPlace(JObject values, Transform transform)
    {
        foreach (var (name, value) in values)
            ReadPlace(name, value!, transform);
    }

    private void ReadPlace(string name, JToken value, Transform transform)
    {
        place = value;
        switch (name)
        {
            case "position":
                transform.LocalPosition = Read(value, transform.LocalPosition);
                break;
            case "rotation":
                // A single number turns around z: 90 becomes (0, 0, 90).
                transform.LocalEuler = value is JContainer ? Read(value, transform.LocalEuler) : new Vector3(0f, 0f, (float)value);
                break;
            case "scale":
                transform.LocalScale = Read(value, transform.LocalScale);
                break;
            default:
                throw new FormatException($"A {transform.GetType().Name} has no \"{name}\".");
        }
    }

    private void ReadRect(JToken token, RectTransform rect)
    {
        if (token.Type == JTokenType.String)
        {
            RectForm.Apply((string)token!, rect);
            return;
        }

        // Values are applied in the order of the file, so a later property overwrites what an
        // earlier "anchor" has set.
        foreach (var (name, value) in (JObject)token)
        {
            place = value;
            switch (name)
            {
                case "anchor":
                    RectForm.Apply((string)value!, rect);
                    break;
                case "anchorMin":
                    rect.AnchorMin = Read(value!, rect.AnchorMin);
                    break;
                case "anchorMax":
                    rect.AnchorMax = Read(value!, rect.AnchorMax);
                    break;
                case "pivot":
                    rect.Pivot = Read(value!, rect.Pivot);
                    break;
                case "position":
                    rect.AnchoredPosition = Read(value!, rect.AnchoredPosition);
                    break;
                case "size":
                    rect.SizeDelta = Read(value!, rect.SizeDelta);
                    break;
                default:
                    // Rotation and scale are shared with plain transforms. "position" never gets
                    // here from a rect, because the case above sets AnchoredPosition instead.
                    ReadPlace(name, value!, rect);
                    break;
            }
        }
    }

    private static T Read<T>(JToken value, T present)
        where T : struct => AuthoredJson.FormOf<T>().Read(value, present);

    private static int ReadLayer(JToken layer)
    {
        // An integer is taken as the layer's number, anything else is looked up as a name. Zero is
        // accepted, a negative number from either way is refused.
        var number = layer.Type == JTokenType.Integer ? (int)layer : App.Layers.Number((string)layer!);
        return number >= 0 ? number : throw new ArgumentException($"There is no layer \"{layer}\".");
    }

    private JToken? At(JObject node, string name)
    {
        var value = node[name];
        // A missing property leaves place at the token read before.
        place = value ?? place;
        return value;
    }
}
