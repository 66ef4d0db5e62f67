using System.Numerics;
using Vyx2.Assets;

namespace Vyx2.Shops;

/// <summary>A place in the scene where an animated pet is rendered for a picture on a screen. It is far away from everything else.</summary>
[Authored]
public sealed class PetPreviewStage
{
    public Template Template { get; set; } = null!;

    /// <summary>The position of the stage. Each stage needs a different one.</summary>
    public Vector3 Offset { get; set; }

    public Vector3 RootOffset { get; set; }

    public Vector3 RootScale { get; set; } = Vector3.One;

    /// <summary>Creates the stage. It is destroyed together with its owner.</summary>
    public RenderTextureVisualizer Create(Component owner)
    {
        var visualizer = Template.Instantiate().Get<RenderTextureVisualizer>()!;
        visualizer.Transform.LocalPosition = Offset;
        (visualizer.GetRootTransform().LocalPosition, visualizer.GetRootTransform().LocalScale) = (RootOffset, RootScale);
        owner.Lifetime.Register(() => visualizer.OrNull()?.SceneObject.Destroy());
        return visualizer;
    }
}
