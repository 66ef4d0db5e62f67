using System.Numerics;

namespace Engine.UI;

/// <summary>Finds things at a point of the screen that are not graphics. It must be added to <see cref="UIEvents.RayCasters"/>.</summary>
public interface IRayCaster
{
    void Cast(Vector2 screenPoint, List<Hit> hits);
}
