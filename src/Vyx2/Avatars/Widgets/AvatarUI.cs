using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Vyx2.Avatars;

/// <summary>Shows an animated avatar in the user interface. It stands on its own stage, far away from everything else in the scene.</summary>
public sealed class AvatarUI : Component
{
    private const string StageTemplate = "templates/RenderTextureVisualizerAvatar";
    private const float FirstStage = 1000f;
    private const float StageDistance = 10f;

    private static readonly StaticState<int> AmountOfAvatarUIsCreated = new(() => 0);

    private RenderTexture renderTexture = null!;

    /// <summary>The stage. Use it to load and animate the avatar.</summary>
    [NotAuthored]
    public RenderTextureVisualizerAvatar Visualizer { get; private set; } = null!;

    protected override void OnCreated()
    {
        renderTexture = new RenderTexture(Math.Max(1, (int)RectTransform.Width), Math.Max(1, (int)RectTransform.Height));
        var stage = App.Resources.Load<Template>(StageTemplate).Instantiate();
        stage.Transform.Position = new Vector3(FirstStage + StageDistance * AmountOfAvatarUIsCreated.Value++, 0f, 0f);
        Visualizer = stage.Get<RenderTextureVisualizerAvatar>()!;
        Visualizer.RenderCamera!.Target = renderTexture;
        this.GetInChildren<RawImage>(includeInactive: true)!.Texture = renderTexture;
    }

    protected override void OnRemoved()
    {
        Visualizer.OrNull()?.SceneObject.Destroy();
        renderTexture.Destroy();
    }
}
