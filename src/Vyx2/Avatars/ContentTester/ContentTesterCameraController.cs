using Engine.Drawing;
using Engine.UI;

namespace Vyx2.Avatars;

/// <summary>Moves the tester's camera from the whole figure to its face or its feet.</summary>
public sealed class ContentTesterCameraController : Component
{
    private const float SizePerNotch = 0.01f;

    private Camera camera = null!;

    public float SizeMin { get; set; } = 0.2f;

    public float SizeMax { get; set; } = 1f;

    public float PositionYMin { get; set; } = 0.1f;

    public float PositionYMax { get; set; } = 1.7f;

    /// <summary>From 0 for the largest size to 1 for the smallest.</summary>
    public Slider ZoomSlider { get; set; } = null!;

    /// <summary>From 0 for the feet to 1 for the face. The farther the camera, the less it counts.</summary>
    public Slider HeightSlider { get; set; } = null!;

    protected override void OnStarted()
    {
        camera = SceneObject.Get<Camera>()!;
        ZoomSlider.Value = Maths.InverseLerp(SizeMax, SizeMin, camera.OrthographicSize);
        HeightSlider.Value = Maths.InverseLerp(PositionYMin, PositionYMax, Transform.Position.Y);
    }

    protected override void OnFrame()
    {
        ZoomSlider.Value += App.Input.Wheel.Y * SizePerNotch / (SizeMax - SizeMin);
        camera.OrthographicSize = Maths.Lerp(SizeMax, SizeMin, ZoomSlider.Value);
        var height = (1f + (2f * HeightSlider.Value - 1f) * ZoomSlider.Value) / 2f;
        Transform.Position = Transform.Position with { Y = Maths.Lerp(PositionYMin, PositionYMax, height) };
    }
}
