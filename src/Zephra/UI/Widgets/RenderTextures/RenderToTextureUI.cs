using System.Numerics;
using Engine.Drawing;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Shows an object of the world inside a screen. It has a camera of its own that sees nothing else.</summary>
[UIBaseSetup(Element = TypeName, Owner = ZephraElement)]
public sealed class RenderToTextureUI : UIBase
{
    public const string TypeName = "render-texture";
    public const string TypeTextureSize = "texture-size";
    public const string TypeCameraColor = "camera-color";
    public const int DEFAULT_TEXTURE_SIZE = 256;

    /// <summary>The texture is drawn with this many times the size that the layout gives, for a sharper picture.</summary>
    public const int HD_TEXTURE_MULTIPLIER = 2;

    public static readonly Color DEFAULT_CAMERA_COLOR = Color.White.WithAlpha(0f);

    private RawImage image = null!;
    private Camera? camera;
    private RenderTexture? renderTexture;
    private Color cameraColor = DEFAULT_CAMERA_COLOR;
    private int textureSize;
    private int? layer;

    public override string GetTypeName() => TypeName;

    public override void Generate() => image = this.GetOrAdd<RawImage>();

    public int GetLayer() => layer ?? 0;

    /// <summary>Makes an object and its children visible to this element's camera only.</summary>
    public void SetTarget(SceneObject target) => target.SetLayer(GetLayer(), includeChildren: true);

    /// <summary>Sets the size in pixels, which the layout replaces when it is read.</summary>
    public void SetTextureSize(int size) => textureSize = size;

    public void SetCameraOrientation(Vector3 position, Vector3 euler) => SetCameraOrientation(position, Maths.FromEuler(euler));

    /// <summary>Places the camera in the world, where it stays when the screen moves.</summary>
    public void SetCameraOrientation(Vector3 position, Quaternion rotation)
    {
        if (!camera.IsAlive())
            return;

        camera.Transform.SetParent(null);
        camera.Transform.LocalScale = Vector3.One;
        (camera.Transform.Position, camera.Transform.Rotation) = (position, rotation);
    }

    public void SetCameraOrientationToTransform(Transform transform) => SetCameraOrientation(transform.Position, transform.Rotation);

    public void ChangeImageRayCast(bool value) => image.TakesHits = value;

    /// <summary>Releases the layer, the camera and the texture.</summary>
    public void Cleanup()
    {
        if (layer is { } used)
            CameraLayers.Instance.Return(used);
        layer = null;
        camera.OrNull()?.SceneObject.DestroyNow();
        renderTexture?.DestroyNow();
        (camera, renderTexture) = (null, null);
    }

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        if (renderTexture is not null)
            return;

        data.TryGetInt(TypeTextureSize, out textureSize, DEFAULT_TEXTURE_SIZE);
        data.TryGetColor(TypeCameraColor, out cameraColor, DEFAULT_CAMERA_COLOR);
        textureSize *= HD_TEXTURE_MULTIPLIER;
        CreateRenderTexture();
    }

    protected override void OnToData(Dictionary<string, object?> data)
    {
        data.Add(TypeTextureSize, textureSize / HD_TEXTURE_MULTIPLIER);
        data.Add(TypeCameraColor, cameraColor.ToJson());
    }

    protected override void Release()
    {
        Cleanup();
        base.Release();
    }

    private void CreateRenderTexture()
    {
        if (textureSize <= 0)
            textureSize = DEFAULT_TEXTURE_SIZE;
        renderTexture = new RenderTexture(textureSize, textureSize);
        camera = new SceneObject("render_to_texture", Transform).AddComponent<Camera>();
        camera.Target = renderTexture;
        camera.Clear = CameraClear.Color;
        camera.Background = cameraColor;

        layer = CameraLayers.Instance.Take();
        if (layer is not { } own)
        {
            camera.Mask = 0;
            Report.Error("No unused layer found, do you need to add more in GameConfig?");
            return;
        }

        camera.Mask = 1 << own;
        image.Texture = renderTexture;
    }
}
