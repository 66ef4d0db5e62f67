using System.Numerics;

namespace Engine.UI;

/// <summary>Finds things other than graphics below a point of the screen. Takes part once added to <see cref="UIEvents.RayCasters"/>.</summary>
public interface IRayCaster
{
    void Cast(Vector2 screenPoint, List<Hit> hits);
}
