using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Lets presses inside a hole pass through the graphics of its object, to what lies behind them.</summary>
public sealed class CutOutFilter : Component, IHitFilter
{
    public CutOut? Target { get; set; }

    public bool Accepts(Vector2 screenPoint, Camera? camera) =>
        !Target.IsAlive() || !Target.IsActiveAndEnabled || !ScreenPoint.IsInside(Target.RectTransform, screenPoint, camera);
}
