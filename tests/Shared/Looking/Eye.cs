using System.Numerics;
using System.Text.RegularExpressions;
using Engine.Text;
using Engine.UI;

namespace Engine.Testing;

/// <summary>What a person can tell from looking at the window.</summary>
internal static partial class Eye
{
    private const float Faint = 0.05f;
    private const float Opaque = 0.9f;

    /// <summary>Shadows and room for the finger may lie outside.</summary>
    private const float Overhang = 4f;

    public static IEnumerable<TextGraphic> Texts => TextsWith(static _ => true);

    /// <summary>Those in sight whose words are meant. Words are compared first, since it takes much longer to see whether something is in sight.</summary>
    public static IEnumerable<TextGraphic> TextsWith(Func<string, bool> areMeant) =>
        App.Scenes.FindAll<TextGraphic>().Where(text => text.Text.Length > 0 && areMeant(WordsOf(text)) && Sees(text));

    /// <summary>Texts that have too little room, and controls beyond the window's edge that no scrolling would bring in.</summary>
    public static IEnumerable<string> Flaws()
    {
        foreach (var text in App.Scenes.FindAll<TextGraphic>().Where(IsOnScreen))
        {
            if (IsDrawn(text) && text.IsCut && text.GetInParents<InputField>()?.Display != text && !SizesItself(text))
                yield return $"\"{WordsOf(text)}\" is cut off in {PathOf(text.Transform)}";
        }

        foreach (var control in App.Scenes.FindAll<Control>().Where(IsOnScreen))
        {
            if (control is not Slider { IsInteractable: false } && control.Transform is RectTransform rect && AlphaOf(control) > Faint && !IsMasked(control) && !IsInWindow(rect) && !IsParked(rect) && !BelongsToTheRoom(rect))
                yield return $"{PathOf(rect)} lies outside the window";
        }
    }

    /// <summary>And not only in a picture of its own.</summary>
    private static bool IsOnScreen(Component thing) => CameraOf(thing)?.Target is null;

    /// <summary>Hidden by being put further away than any slip would, as a mark at the edge is while it waits.</summary>
    private static bool IsParked(RectTransform rect) => Ancestors(rect).OfType<RectTransform>().Any(at => at.AnchoredPosition.Length() > 5_000f);

    public static string WordsOf(TextGraphic text) => (text.IsRich ? Tag().Replace(text.Text, "") : text.Text).Replace("\u200B", "").Replace("\u2060", "").Trim();

    /// <summary>Drawn, inside the window and its masks, and not behind something opaque.</summary>
    public static bool Sees(Graphic graphic)
    {
        var place = PlaceOf(graphic);
        if (!IsDrawn(graphic) || !App.Screen.SafeArea.Contains(place))
            return false;

        var takesHits = graphic.TakesHits;
        graphic.TakesHits = true;
        var hits = App.Events.RayCastAll(place);
        graphic.TakesHits = takesHits;

        var own = hits.FindIndex(hit => hit.Object == graphic.SceneObject);
        if (own >= 0)
            return !hits.Take(own).Any(hit => Hides(hit, graphic));

        // What lets the pointer through has no place among the hits; only another canvas can be told to lie over it.
        var camera = CameraOf(graphic);
        return Ancestors(graphic.Transform).All(at => at.SceneObject.Get<RectMask>()?.Accepts(place, camera) != false && !HasShapeMaskBeside(at, place))
            && !hits.Any(hit => (hit.Camera?.Depth > camera?.Depth || hit.SortingOrder > graphic.Canvas!.SortingOrder) && Hides(hit, graphic));
    }

    /// <summary>
    /// Place, colour and words of all that screens show. They stay the same while something turns or throbs where it stands, or a number counts.
    /// </summary>
    public static IEnumerable<(Vector2 Place, Vector4 Colour, string Words)> Traits() =>
        from graphic in App.Scenes.FindAll<Graphic>()
        where IsOnScreen(graphic) && !BelongsToTheRoom(graphic.Transform) && IsDrawn(graphic)
        let colour = graphic.Color * graphic.Tint
        let words = (graphic as TextGraphic)?.Text.Where(letter => !char.IsDigit(letter))
        select (ToScreen(graphic.RectTransform, graphic.RectTransform.Area.Center), new Vector4(colour.R, colour.G, colour.B, colour.A * AlphaOf(graphic)), string.Concat(words ?? []));

    public static Vector2 PlaceOf(Component thing) => thing switch
    {
        TextGraphic { Text.Length: > 0 } text => ToScreen(text.RectTransform, text.RenderedBounds.Center),
        { Transform: RectTransform rect } => ToScreen(rect, rect.Area.Center),
        _ => ScreenPoint.FromWorld(thing.Transform.Position, App.Stage.MainCamera),
    };

    /// <summary>What stands over somebody in a room leaves the window with him.</summary>
    public static bool BelongsToTheRoom(Transform thing) =>
        thing.GetInParents<Canvas>()?.RootCanvas.Mode == CanvasMode.World || Ancestors(thing).Any(at => at.Name == "Layer - Behind Back");

    public static Vector2 PivotOf(Transform thing) => ScreenPoint.FromWorld(thing.Position, CameraOf(thing));

    /// <summary>Where it lies in the window.</summary>
    public static Rect AreaOf(Component thing)
    {
        var rect = thing.RectTransform;
        var (one, other) = (ToScreen(rect, rect.Area.Min), ToScreen(rect, rect.Area.Max));
        var low = Vector2.Min(one, other);
        return new Rect(low, Vector2.Max(one, other) - low);
    }

    public static float AlphaOf(Component thing) => thing.IsActiveAndEnabled && MathF.Abs(thing.Transform.WorldScale.X) > 1e-6f
        ? Ancestors(thing.Transform).Aggregate(1f, (alpha, at) => alpha * (at.SceneObject.Get<CanvasGroup>()?.Alpha ?? 1f))
        : 0f;

    public static IEnumerable<Transform> Ancestors(Transform from)
    {
        for (var at = from; at is not null; at = at.Parent)
            yield return at;
    }

    public static string PathOf(Transform thing) => string.Join('/', Ancestors(thing).Take(4).Reverse().Select(at => at.Name));

    private static bool IsDrawn(Graphic graphic) => AlphaOf(graphic) * graphic.Color.A > Faint && graphic.Canvas is { IsActiveAndEnabled: true };

    /// <summary>A text without a width stands around its anchor and takes the room that it needs.</summary>
    private static bool SizesItself(TextGraphic text) => text.RectTransform.Width <= 0f;

    private static bool IsMasked(Component thing) => thing.GetInParents<RectMask>() is not null || thing.GetInParents<Mask>() is not null;

    private static bool HasShapeMaskBeside(Transform at, Vector2 place) =>
        at is RectTransform rect && at.SceneObject.Get<Mask>() is { } mask && !ScreenPoint.IsInside(rect, place, CameraOf(mask));

    private static bool Hides(Hit hit, Graphic hidden) =>
        hit.Object.Get<Graphic>() is (Image or RawImage) and var cover && AlphaOf(cover) * cover.Color.A > Opaque
        && !Ancestors(cover.Transform).Contains(hidden.Transform.Parent);

    /// <summary>What is larger than the window is a shield behind a popup.</summary>
    private static bool IsInWindow(RectTransform rect)
    {
        var area = AreaOf(rect);
        return (area.Width >= App.Screen.Width && area.Height >= App.Screen.Height)
            || (area.XMin >= -Overhang && area.YMin >= -Overhang && area.XMax <= App.Screen.Width + Overhang && area.YMax <= App.Screen.Height + Overhang);
    }

    private static Vector2 ToScreen(RectTransform rect, Vector2 point) => ScreenPoint.FromWorld(rect.LocalToWorldPoint(new Vector3(point, 0f)), CameraOf(rect));

    private static Drawing.Camera? CameraOf(Component thing) => thing.GetInParents<Canvas>(includeInactive: true)?.RootCanvas is { } canvas
        ? canvas.Mode == CanvasMode.Overlay ? null : canvas.Camera ?? App.Stage.MainCamera
        : App.Stage.MainCamera;

    [GeneratedRegex("</?[a-z#][^<>]*>")]
    private static partial Regex Tag();
}
