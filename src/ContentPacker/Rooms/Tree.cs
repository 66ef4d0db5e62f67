/*
 * Provides the building blocks for nodes with a name, components, children and a transform, and
 * turns them into files. The chained methods change the node they are given and return it, so a
 * call replaces what an earlier call set under the same name. Sprite and Under belong together:
 * the first puts the renderer in front, and the second reads the picture's key from there to
 * derive the keys of the covered pictures.
 */
using System.Numerics;
using System.Text;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Rooms;

/// <summary>Builds the JSON objects of templates and scenes.</summary>
internal static class Tree
{
    private const string CoveredPicture = "CoveredPicture";

    /// <summary>
    /// A component may also be a bare type name instead of an object with fields. The array is
    /// written even when it is empty.
    /// </summary>
    public static JObject Object(string name, params IEnumerable<JToken> components) => new() { ["name"] = name, ["components"] = new JArray(components) };

    public static JObject Component(string type, JObject fields) => new() { ["type"] = type, ["fields"] = fields };

    public static JObject Holding(this JObject node, params IEnumerable<JToken> children) => node.Set("children", new JArray(children));

    public static JObject At(this JObject node, Vector3 position) => node.Place("position", position);

    public static JObject Turned(this JObject node, Vector3 degrees) => node.Place("rotation", degrees);

    public static JObject Scaled(this JObject node, Vector3 scale) => node.Place("scale", scale);

    /// <summary>
    /// Flipping sets both rotation and scale, so it overwrites values from Turned and Scaled.
    /// Without a flip the node stays untouched.
    /// </summary>
    public static JObject Flipped(this JObject node, bool isFlipped) => isFlipped ? node.Turned(Isometry.FlipTurn).Scaled(Isometry.FlipScale) : node;

    /// <summary>
    /// Works on nodes and on the fields of a component alike, for example for "tag" and for
    /// "Offset".
    /// </summary>
    public static JObject Set(this JObject node, string name, JToken value)
    {
        node[name] = value;
        return node;
    }

    /// <summary>The fields of a sprite's renderer. A sprite with a ground order lies behind all props and avatars.</summary>
    public static JObject SpriteFields(string key, int? groundOrder = null) =>
        groundOrder is { } order ? new() { ["Sprite"] = key, ["SortingLayer"] = "Shadows", ["SortingOrder"] = order } : new() { ["Sprite"] = key };

    public static JObject Sprite(string name, JObject fields) => Object(name, Component("SpriteRenderer", fields));

    /// <summary>Gives a sprite another picture for each of these covers, such as snow. Covers that it had before are removed.</summary>
    public static JObject Under(this JObject sprite, IEnumerable<Cover> covers)
    {
        var components = (JArray)sprite["components"]!;
        // The old covers go first, so that a repeated call does not leave two such components.
        // With an empty list this removal is all that happens.
        components.FirstOrDefault(component => (string?)component["type"] == CoveredPicture)?.Remove();
        var key = (string)components[0]["fields"]!["Sprite"]!;
        // The order of the covers is kept, because the first one whose switch is on is shown. The
        // key "grass" with the switch "winter" becomes "grass-winter".
        var looks = new JArray(covers.Select(cover => new JObject { ["Switch"] = cover.Switch, ["Sprite"] = Under(key, cover) }));
        if (looks.Count > 0)
            components.Add(Component(CoveredPicture, new JObject { ["Covers"] = looks }));
        return sprite;
    }

    /// <summary>The key of the sprite that shows a drawing under a cover, such as snow.</summary>
    public static string Under(string key, Cover cover) => $"{key}-{cover.Switch}";

    /// <summary>
    /// The size is the full extent, not half of it, and the centre is relative to the node.
    /// </summary>
    public static JObject Box(Vector3 center, Vector3 size, bool isTrigger = false) =>
        Component("BoxCollider", new JObject { ["Center"] = List(center), ["Size"] = List(size), ["IsTrigger"] = isTrigger });

    public static JArray List(Vector2 value) => List(value.X, value.Y);

    public static JArray List(Vector3 value) => List(value.X, value.Y, value.Z);

    public static JArray List(Rect value) => List(value.X, value.Y, value.Width, value.Height);

    public static ContentFile ToFile(string path, JToken content) => new(path, Encoding.UTF8.GetBytes(content.ToString(Formatting.None)));

    /// <summary>
    /// Rounding hides the noise of widening a float to a double: 0.2f would otherwise be written as
    /// 0.200000002980232.
    /// </summary>
    private static JArray List(params float[] numbers) => new(numbers.Select(number => Math.Round(number, 5)));

    /// <summary>
    /// The transform is created by the first call and shared by the later ones. Parts that were not
    /// set are left out, so At followed by Turned writes a position and a rotation but no scale.
    /// </summary>
    private static JObject Place(this JObject node, string name, Vector3 value)
    {
        (node["transform"] ??= new JObject())[name] = List(value);
        return node;
    }
}
