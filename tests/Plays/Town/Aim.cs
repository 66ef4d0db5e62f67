using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Physics;
using Engine.Testing;
using Engine.UI;
using Vyx2.Rooms;

namespace Plays;

/// <summary>Finds where a player has to point for what he wants to click.</summary>
internal static class Aim
{
    /// <summary>Pixels that a thing may move while the hand is on its way, as what breathes or bobs does.</summary>
    private const float Drift = 12f;

    /// <summary>Where in the box of a thing in the world to try, the middle first.</summary>
    private static readonly Vector3[] Spots = [Vector3.Zero, new(0, 0.6f, 0), new(0, -0.6f, 0), new(0.6f, 0, 0), new(-0.6f, 0, 0), new(0, 0, 0.6f), new(0, 0, -0.6f)];

    /// <summary>The place of the first that can be clicked among those that show this text, or else have this name or picture.</summary>
    public static (Vector2? Place, string Hindrance) At(string label, int skip)
    {
        var tries = Candidates(label).Select(Try).ToList();
        var free = tries.Where(one => one.Place is not null).DistinctBy(one => one.Handler)
            .OrderByDescending(one => one.Handler is not null).ThenByDescending(one => MathF.Round(one.Place!.Value.Y / 8)).ThenBy(one => one.Place!.Value.X);
        return free.ElementAtOrDefault(skip).Place is { } place
            ? (place, "")
            : (null, tries.Find(one => one.Place is null).Hindrance ?? "there is none on the screen");
    }

    public static (Vector2? Place, string Hindrance) AtFloor(float x, float z)
    {
        var place = OnScreen(x, z);
        return Hindrance(place, hit => hit is not { IsUI: true }) is { } hindrance ? (null, hindrance) : (place, "");
    }

    /// <summary>The place itself, or the next one that can be walked on and at which no prop takes the click.</summary>
    public static Vector2 FreeFloorNear(float x, float z)
    {
        const int Directions = 8;
        const float FarthestAway = 2.5f;
        const float Step = 0.5f;
        for (var away = 0f; away <= FarthestAway; away += Step)
        {
            for (var i = 0; i < Directions; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / Directions);
                var place = new Vector2(x + away * cos, z + away * sin);
                if (App.Navigation.TrySample(new Vector3(place.X, 0, place.Y), 0.05f, out _) && TopPropAt(OnScreen(place.X, place.Y)) is null)
                    return place;
            }
        }

        return new Vector2(x, z);
    }

    public static (Vector2? Place, string Hindrance) AtProp(int id)
    {
        var (prop, hindrance) = (PropOf(id), "it is not in the room");
        foreach (var spot in prop is null ? [] : SpotsOf(prop))
        {
            var place = ScreenPoint.FromWorld(spot, App.Stage.MainCamera);
            hindrance = Hindrance(place, hit => hit is not { IsUI: true });
            if (hindrance is not null)
                continue;

            var top = TopPropAt(place);
            if (top == prop)
                return (place, "");
            hindrance = $"{top?.Name ?? "nothing"} is there";
        }

        return (null, hindrance!);
    }

    /// <summary>Or the middle of the window, as long as the prop has not loaded.</summary>
    public static Vector2 MiddleOfProp(int id) =>
        PropOf(id) is { } prop ? ScreenPoint.FromWorld(prop.GetBounds().Center, App.Stage.MainCamera) : new Vector2(App.Screen.Width, App.Screen.Height) / 2;

    public static bool PressIfStillThere(Func<(Vector2? Place, string Hindrance)> aim)
    {
        if (aim().Place is not { } place || Vector2.Distance(place, App.Input.MousePosition) > Drift || App.Events.IgnoresPressAt(place))
            return false;

        App.Input.FeedMouse(place);
        Press();
        return true;
    }

    public static void Press()
    {
        Refusals.ComesAClick();
        App.Input.FeedButton(0, down: true);
    }

    /// <summary>In its box, and where it is drawn, which may be before what it hangs on.</summary>
    private static IEnumerable<Vector3> SpotsOf(RoomObject prop) =>
        [.. Spots.Select(spot => prop.GetBounds().Center + spot * prop.GetBounds().Extents), .. prop.SceneObject.GetAllInChildren<Renderer>().Select(picture => picture.Bounds.Center)];

    private static RoomObject? TopPropAt(Vector2 place) => Room.ObjectAt(place);

    public static Vector2 OnScreen(float x, float z) => ScreenPoint.FromWorld(new Vector3(x, 0, z), App.Stage.MainCamera);

    public static bool IsClearOfUI(Vector2 place) => Hindrance(place, hit => hit is not { IsUI: true }) is null;

    public static string[] Overview() =>
    [
        .. Eye.Texts.Select(text => $"\"{Eye.WordsOf(text)}\""),
        .. Clickables().Select(one => $"[{one.Thing.Name}]"),
    ];

    /// <summary>All that takes clicks and can be reached.</summary>
    public static IEnumerable<(Transform Thing, Vector2 Place)> Clickables() =>
        from thing in ClickTakers()
        let place = PlaceOf(thing)
        where place is not null
        select (thing, place.Value);

    /// <summary>All that takes clicks, within reach or not.</summary>
    public static IEnumerable<Transform> ClickTakers() => App.Scenes.FindAll<Transform>().Where(TakesClicks);

    /// <summary>Where to click on it, if it can be reached.</summary>
    public static Vector2? PlaceOf(Component thing) => Try(thing).Place;

    private static RoomViewer Room => CurrentMultiplayerChatRoom.Value!.CurrenctRoomViewer;

    private static RoomObject? PropOf(int id) => Room.GetRoomObjectById(id);

    /// <summary>What a screen still fades in is none yet, so that he never takes a caption for the button beside it, which comes a moment later.</summary>
    private static IEnumerable<Component> Candidates(string label)
    {
        IEnumerable<Component> all =
        [
            .. Eye.TextsWith(words => Same(words, label)),
            .. App.Scenes.FindAll<Transform>().Where(thing => Same(thing.Name, label)),
            .. App.Scenes.FindAll<Image>().Where(image => Same(image.Sprite?.Name, label)),
        ];
        return all.Where(one => Eye.AlphaOf(one) > 0.5f);
    }

    private static bool Same(string? one, string other) => other.Equals(one, StringComparison.OrdinalIgnoreCase);

    private static (Vector2? Place, Transform? Handler, string? Hindrance) Try(Component thing)
    {
        if (thing.Transform is not RectTransform)
            return TryInWorld(thing);

        var place = Eye.PlaceOf(thing);
        var handler = (thing is Transform && HandlerOf(thing.Transform) != thing ? thing.GetInChildren<Control>()?.Transform : null) ?? HandlerOf(thing.Transform);
        var hindrance = handler?.SceneObject.Get<Control>() is { IsInteractable: false }
            ? "it is switched off"
            : Hindrance(place, hit => hit is { } top && (handler is null ? thing is Graphic graphic && Eye.Sees(graphic) : Eye.Ancestors(top.Object.Transform).Contains(handler)));
        return (hindrance is null ? place : null, handler, hindrance);
    }

    private static (Vector2? Place, Transform? Handler, string? Hindrance) TryInWorld(Component thing)
    {
        string? hindrance = null;
        foreach (var collider in App.Scenes.FindAll<Collider>().Where(collider => Eye.Ancestors(collider.Transform).Contains(thing.Transform)))
        {
            foreach (var spot in Spots)
            {
                var place = ScreenPoint.FromWorld(collider.Bounds.Center + spot * collider.Bounds.Extents, App.Stage.MainCamera);
                hindrance = Hindrance(place, hit => hit is not { IsUI: true });
                if (hindrance is null)
                    return (place, thing.Transform, null);
            }
        }

        return (null, null, hindrance ?? "it has nothing to click on");
    }

    private static string? Hindrance(Vector2 place, Func<Hit?, bool> isMeant)
    {
        if (!App.Screen.SafeArea.Contains(place))
            return "it lies outside the window";

        Hit? top = App.Events.RayCastAll(place) is [var first, ..] ? first : null;
        return isMeant(top) ? null : top is { } cover ? $"the pointer meets {Eye.PathOf(cover.Object.Transform)} there" : "the pointer meets nothing there";
    }

    /// <summary>What takes a click on this thing.</summary>
    public static Transform? HandlerOf(Transform thing) => Eye.Ancestors(thing).FirstOrDefault(TakesClicks);

    private static bool TakesClicks(Transform thing) =>
        thing.SceneObject.Components.Any(component => component is (IClickHandler or IPressHandler or EventTrigger) and { IsActiveAndEnabled: true });
}
