using System.Numerics;

namespace Engine.UI;

/// <summary>Finds the button that Escape presses: one that closes or leaves the topmost thing that is open.</summary>
internal static class EscapeKey
{
    /// <summary>
    /// The points of a button to test, in fractions of its size. If a panel lies in front of a
    /// button, only the corners may be visible.
    /// </summary>
    private static readonly Vector2[] Spots = [new(0.5f, 0.5f), new(0.01f, 0.01f), new(0.99f, 0.01f), new(0.01f, 0.99f), new(0.99f, 0.99f)];

    /// <summary>All active buttons that leave something open, even if they cannot be reached at the moment.</summary>
    public static IEnumerable<Button> FindAll() => App.Scenes.FindAll<Button>()
        .Where(button => (button.AnswersEscape ?? button.LooksLikeAWayOut) && button is { IsInteractable: true, IsActiveAndEnabled: true });

    /// <summary>
    /// Finds the button that Escape presses. If several can be reached, for instance after a list
    /// has opened beside a screen's back button, the newest counts.
    /// </summary>
    public static Button? FindButton(UIEvents events) => FindAll()
        .Select(button => (Button: button, Hit: Reach(events, button)))
        .Where(way => way.Hit is not null)
        .OrderBy(way => UIEvents.IsBackdrop(way.Button.SceneObject))
        .ThenByDescending(way => way.Button.ShownSinceFrame)
        .ThenBy(way => way.Hit!.Value, Comparer<Hit>.Create(Hit.Compare))
        .FirstOrDefault().Button;

    /// <summary>
    /// Returns what a click on a control would hit first. The point is given in fractions of the
    /// control's size. Null if it is outside the screen.
    /// </summary>
    public static Hit? TopmostAt(UIEvents events, Control control, Vector2 spot)
    {
        if (control.Transform is not RectTransform rect || control.GetInParents<Canvas>()?.RootCanvas is not { } canvas)
            return null;

        var camera = canvas.Mode == CanvasMode.Overlay ? null : canvas.Camera ?? App.Stage.MainCamera;
        var local = new Vector3(rect.Area.XMin + spot.X * rect.Area.Width, rect.Area.YMin + spot.Y * rect.Area.Height, 0f);
        var place = ScreenPoint.FromWorld(rect.LocalToWorldPoint(local), camera);
        return App.Screen.SafeArea.Contains(place) && events.RayCastAll(place) is [var hit, ..] ? hit : null;
    }

    public static Hit? Reach(UIEvents events, Button button)
    {
        foreach (var spot in Spots)
        {
            if (TopmostAt(events, button, spot) is { } hit && Dispatch.FindHandler(hit.Object, PointerEventKind.Click) == button.SceneObject)
                return hit;
        }

        return null;
    }
}
