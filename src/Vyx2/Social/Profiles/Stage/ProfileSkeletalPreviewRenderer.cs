using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;

namespace Vyx2.Social;

/// <summary>Renders an avatar and a pet to a texture, which the user interface can show.</summary>
public sealed class ProfileSkeletalPreviewRenderer : IDisposable
{
    private ProfileSkeletalViewer? viewer;
    private SceneObject? lastAvatar;
    private SceneObject? lastPet;

    /// <param name="name">The name of a template whose root has a <see cref="ProfileSkeletalViewer"/>.</param>
    public void Init(string name) => viewer = App.Resources.Load<SceneObject>($"templates/{name}").Instantiate().Get<ProfileSkeletalViewer>();

    public Texture? GetTexture() => viewer!.GetCamera().Target;

    /// <inheritdoc cref="SetSkeletals"/>
    public void SetAvatar(SceneObject avatar, int layer, Vector3 scaleOffset, Vector3 offset) => SetSkeletals(lastAvatar = avatar, layer, scaleOffset, offset);

    /// <inheritdoc cref="SetSkeletals"/>
    public void SetPet(SceneObject pet, int layer, Vector3 scaleOffset, Vector3 offset) => SetSkeletals(lastPet = pet, layer, scaleOffset, offset);

    public void RemoveAvatar() => lastAvatar.OrNull()?.Destroy();

    public void RemovePet() => lastPet.OrNull()?.Destroy();

    public void Dispose() => viewer.OrNull()?.SceneObject.Destroy();

    /// <summary>Places an object in the scene. All objects that were placed before return to the centre and get the same layer.</summary>
    private void SetSkeletals(SceneObject skeletal, int layer, Vector3 scaleOffset, Vector3 offset)
    {
        var container = viewer!.GetContainer();
        skeletal.Transform.SetParent(container, keepWorldPlacement: false);
        skeletal.Transform.LocalScale = scaleOffset;
        foreach (var placed in container.SceneObject.GetAllChildrenRecursively())
        {
            placed.Layer = layer;
            placed.Transform.LocalPosition = Vector3.Zero;
        }

        skeletal.Transform.LocalPosition = offset;
    }
}
