using System.Numerics;

namespace Vyx2.MiniGames;

/// <summary>Shows the scenery that belongs to a camera, and moves the podiums to their places in it.</summary>
public sealed class StageScenery : Component
{
    [Authored]
    private SceneObject Scenery { get; set; } = null!;

    [Authored]
    private SceneObject[] Podiums { get; set; } = [];

    /// <summary>The position of each podium. Podiums that are further away are drawn behind the others.</summary>
    [Authored]
    private Vector3[] Places { get; set; } = [];

    protected override void OnEnabled()
    {
        Scenery.SetActive(true);
        foreach (var (podium, place) in Podiums.Zip(Places))
            podium.Transform.LocalPosition = place;
    }

    protected override void OnDisabled() => Scenery.OrNull()?.SetActive(false);
}
