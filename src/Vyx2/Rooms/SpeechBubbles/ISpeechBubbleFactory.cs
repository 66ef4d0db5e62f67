/*
 * Supplies the scene object of a bubble by its id.
 */
namespace Vyx2.Rooms;

public interface ISpeechBubbleFactory
{
    SceneObject Create(string id);
}
