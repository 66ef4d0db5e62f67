using System.Numerics;
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Has a say in whether the pointer meets the graphics of its object and of all below it.</summary>
public interface IHitFilter
{
    /// <summary>The camera is the one that shows the canvas; none for an overlay.</summary>
    bool Accepts(Vector2 screenPoint, Camera? camera);
}
