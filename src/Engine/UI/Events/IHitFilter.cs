using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Decides whether the pointer can hit the graphics on its object and below it.</summary>
public interface IHitFilter
{
    /// <summary>The camera is the one that shows the canvas; null for an overlay.</summary>
    bool Accepts(Vector2 screenPoint, Camera? camera);
}
