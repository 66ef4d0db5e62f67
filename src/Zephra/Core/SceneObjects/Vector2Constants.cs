/*
 * Holds ready-made anchor points; x grows to the right and y upwards, so MidTop has y = 1 and
 * MidBottom y = 0.
 */
using System.Numerics;

namespace Zephra.Core;

/// <summary>Anchor points, as fractions from the lower-left corner.</summary>
public static class Vector2Constants
{
    public static readonly Vector2 Middle = new(0.5f, 0.5f);
    public static readonly Vector2 MidLeft = new(0f, 0.5f);
    public static readonly Vector2 MidRight = new(1f, 0.5f);
    public static readonly Vector2 MidTop = new(0.5f, 1f);
    public static readonly Vector2 MidBottom = new(0.5f, 0f);
}
