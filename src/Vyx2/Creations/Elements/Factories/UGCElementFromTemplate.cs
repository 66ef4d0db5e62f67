/*
 * Builds elements from a template: CreateSceneObject instantiates it, and GetComponent adds
 * nothing but looks up the UGCElement that the instance already carries.
 */
namespace Vyx2.Creations;

public class UGCElementFromTemplate : UGCElementFactoryType
{
    public Template Template { get; set; } = null!;

    public override Task<SceneObject?> CreateSceneObject(UGCElementModel model, CancellationToken token) =>
        Task.FromResult<SceneObject?>(Template.Instantiate());

    public override UGCElement? GetComponent(UGCElementModel model, SceneObject sceneObject, CancellationToken token) => sceneObject.Get<UGCElement>();
}
