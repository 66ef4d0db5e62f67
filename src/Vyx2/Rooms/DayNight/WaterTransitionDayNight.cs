/*
 * Sets one float of the water's material to 1 by day and 0 by night, at once for the first state
 * and over TransitionTime for later changes.
 */
using Engine.Drawing;
using Engine.Tweens;

namespace Vyx2.Rooms;

/// <summary>Changes flowing water between its day look and its night look.</summary>
public sealed class WaterTransitionDayNight : DayNightTransitionBase
{
    private const string WaterShader = "Unlit/Transparent Cutout Tinted Flow";
    private const string OverallTransition = "_OverallTransition";

    public MeshRenderer? WaterObject { get; set; }

    protected override void RefreshDayTime() => DoTransition(fastTransition: false);

    protected override void DoTransition(bool fastTransition)
    {
        // A missing or destroyed object, or a material with another shader, is left as it is.
        if (WaterObject.OrNull() is not { SharedMaterial.Shader: WaterShader } water)
            return;

        var light = IsNight() ? 0f : 1f;
        if (fastTransition)
            water.Material.SetFloat(OverallTransition, light);
        else
            water.Material.TweenFloat(OverallTransition, light, TransitionTime);
    }
}
