using System.Numerics;
using Vyx2.Assets;

namespace Vyx2.Shops;

/// <summary>Where a pet moves for a picture on a screen, far away from everything else.</summary>
[Authored]
public sealed class PetPreviewStage
{
    public Template Template { get; set; } = null!;

    /// <summary>Each stage needs a place of its own.</summary>
    public Vector3 Offset { get; set; }

    public Vector3 RootOffset { get; set; }

    public Vector3 RootScale { get; set; } = Vector3.One;

    /// <summary>The stage goes when its owner does.</summary>
    public RenderTextureVisualizer Create(Component owner)
    {
        var visualizer = Template.Instantiate().Get<RenderTextureVisualizer>()!;
        visualizer.Transform.LocalPosition = Offset;
        (visualizer.GetRootTransform().LocalPosition, visualizer.GetRootTransform().LocalScale) = (RootOffset, RootScale);
        owner.Lifetime.Register(() => visualizer.OrNull()?.SceneObject.Destroy());
        return visualizer;
    }
}
