/*
 * Builds a quad without any template: CreateSceneObject makes an object named after the model's
 * type, and GetComponent puts the QuadElement on it.
 */
namespace Vyx2.Creations;

public sealed class UGCElementFactoryQuad : UGCElementFactoryType
{
    public override Task<SceneObject?> CreateSceneObject(UGCElementModel model, CancellationToken token) =>
        Task.FromResult<SceneObject?>(new SceneObject(model.Type.ToString()));

    public override UGCElement GetComponent(UGCElementModel model, SceneObject sceneObject, CancellationToken token) => sceneObject.AddComponent<QuadElement>();
}
