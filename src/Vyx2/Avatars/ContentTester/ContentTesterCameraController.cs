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

    /// <summary>The zoom level: 0 shows the whole figure, 1 is the closest view.</summary>
    public Slider ZoomSlider { get; set; } = null!;

    /// <summary>The height of the view: 0 shows the feet, 1 the face. The further the camera is zoomed out, the smaller the effect.</summary>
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
