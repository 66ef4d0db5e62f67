using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The four sides of a frame.</summary>
internal sealed class FrameLines(IEnumerable<SceneObject> lines)
{
    private readonly SelectionLine[] lines = [.. lines.Select(line => line.Get<SelectionLine>()!)];

    /// <param name="outline">The corners of the frame.</param>
    /// <param name="pixel">The size of a pixel in world units.</param>
    /// <param name="isPlain">Whether to leave out the dark rims.</param>
    public void Place(SelectionOutline outline, float pixel, bool isPlain)
    {
        ReadOnlySpan<(Vector3 Start, Vector3 End)> sides =
        [
            (outline.TopLeft, outline.TopRight), (outline.TopLeft, outline.BottomLeft), (outline.TopRight, outline.BottomRight), (outline.BottomLeft, outline.BottomRight),
        ];
        for (var i = 0; i < lines.Length; i++)
        {
            lines[i].Place(sides[i].Start, sides[i].End, pixel);
            lines[i].SetPlain(isPlain);
        }
    }

    public void SetActive(bool active)
    {
        foreach (var line in lines)
            line.SceneObject.SetActive(active);
    }
}
