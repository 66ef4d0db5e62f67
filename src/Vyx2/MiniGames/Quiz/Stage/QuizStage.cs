using System.Numerics;
using Engine.Drawing;

namespace Vyx2.MiniGames;

/// <summary>Fits the stage into the window. A wide window shows one row of podiums, a tall one shows two.</summary>
public sealed class QuizStage : ZephraBehaviour
{
    private const float LeastWidth = 7.1f;
    private const float LeastHalfHeight = 2.25f;
    private const float LeastUprightWidth = 3.9f;
    private const float LeastUprightHalfHeight = 3.58f;
    private const float LowerEdge = -0.68f;
    private const float UprightLowerEdge = -2.74f;

    /// <summary>The objects that are shown only in a wide window. The next property contains those for a tall window.</summary>
    [Authored]
    private SceneObject WideThings { get; set; } = null!;

    [Authored]
    private SceneObject UprightThings { get; set; } = null!;

    /// <summary>The objects that have a different position in each arrangement.</summary>
    [Authored]
    private Transform[] Movables { get; set; } = [];

    [Authored]
    private Vector2[] WidePlaces { get; set; } = [];

    [Authored]
    private Vector2[] UprightPlaces { get; set; } = [];

    /// <param name="camera">The camera that currently shows the stage.</param>
    /// <param name="aspect">The width of the window divided by its height.</param>
    public void Fit(Camera camera, float aspect)
    {
        var isUpright = aspect < 1f;
        WideThings.SetActive(!isUpright);
        UprightThings.SetActive(isUpright);
        foreach (var (thing, place) in Movables.Zip(isUpright ? UprightPlaces : WidePlaces))
            thing.LocalPosition = new Vector3(place, thing.LocalPosition.Z);

        // If the window has another shape than the stage, it shows more of the sky.
        camera.OrthographicSize = isUpright
            ? Math.Max(LeastUprightHalfHeight, LeastUprightWidth / 2f / aspect)
            : Math.Max(LeastHalfHeight, LeastWidth / 2f / aspect);
        camera.Transform.LocalPosition = camera.Transform.LocalPosition with { Y = camera.OrthographicSize + (isUpright ? UprightLowerEdge : LowerEdge) };
    }
}
