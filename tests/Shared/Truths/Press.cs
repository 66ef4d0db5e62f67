using System.Numerics;
using Engine.Text;
using Engine.UI;
using Zephra.Net;

namespace Engine.Testing;

/// <summary>A click on a control, which has to change something within a few seconds.</summary>
internal sealed class Press(Control control)
{
    /// <summary>Until then the control itself moves under the finger.</summary>
    private const double Reaction = 0.5;

    private const double Patience = 3;
    private const double BetweenLooks = 0.25;

    private readonly double time = App.Clock.Time;
    private readonly HashSet<(SceneObject, string, Vector2)> before = Picture();
    private double next = App.Clock.Time + Reaction;
    private bool isOver;

    public string Path { get; } = Eye.PathOf(control.Transform);

    /// <summary>Null while it can still change something, and once the player has gone on to other things.</summary>
    public bool? HasDoneSomething()
    {
        var hasGoneOn = App.Input.IdleTime < App.Clock.Time - time - Reaction;
        if (isOver || hasGoneOn || (App.Clock.Time < next && !HttpRequest.IsAnyUnderWay))
        {
            isOver |= hasGoneOn;
            return null;
        }

        next += BetweenLooks;
        isOver = HttpRequest.IsAnyUnderWay || !before.SetEquals(Picture()) || App.Clock.Time >= time + Patience;
        return isOver ? App.Clock.Time < time + Patience : null;
    }

    /// <summary>All that is drawn on the screens, by what it shows and where.</summary>
    private static HashSet<(SceneObject Part, string Content, Vector2 Place)> Picture() =>
    [
        .. from graphic in App.Scenes.FindAll<Graphic>()
           where Eye.AlphaOf(graphic) > 0.05f
           let place = graphic.Transform.Position
           select (graphic.SceneObject, ContentOf(graphic), new Vector2(MathF.Round(place.X, 1), MathF.Round(place.Y, 1))),
    ];

    private static string ContentOf(Graphic graphic) => graphic switch
    {
        TextGraphic text => text.Text,
        Image image => $"{image.Sprite?.Name} {image.Color}",
        _ => "",
    };
}
