using System.Numerics;
using Engine.Drawing;
using Vyx2.Rooms;

namespace Vyx2.Creations;

/// <summary>Shows one page, which lies halfway between the near and the far end of the camera's view.</summary>
public partial class ArtBookViewer : UGCViewer
{
    /// <summary>Raised when all elements of a document have loaded.</summary>
    public event Action? OnLoaded;

    /// <summary>The main camera, unless the template names another.</summary>
    public Camera Camera { get; set; } = null!;

    public override string GetUgcType() => UGCTypeStrings.ArtBooks;

    public override IntVector2 GetSnapshotResolution() => ArtBookPage.SnapshotResolution;

    public override IntVector2 GetPreviewResolution() => ArtBookPage.PreviewResolution;

    /// <summary>Places a camera in front of the page, with the page's middle in the middle of its view.</summary>
    public static void FacePage(Camera camera)
    {
        var view = camera.Transform;
        view.LocalEuler = new(RoomConfig.Instance.XAxisRotation, -RoomConfig.Instance.YAxisRotation, 0f);
        view.LocalPosition = Vector3.Transform(Vector3.UnitZ, view.LocalRotation) * (-camera.Far / 2f);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        Camera = Camera.OrNull() ?? App.Stage.MainCamera!;
        FacePage(Camera);
        SetSnapshotCameras();
        FollowOverlay();
    }

    protected override void OnDestroyed()
    {
        RemoveWidgetButtons();
        base.OnDestroyed();
    }

    protected override void OnAllElementsLoaded()
    {
        base.OnAllElementsLoaded();
        OnLoaded?.Invoke();
    }

    /// <summary>Removes an element through the editor, if there is one, because the editor and its shop also keep track of elements.</summary>
    protected override void Discard(UGCElement element)
    {
        if (this.Get<ArtBookEditor>() is not { } editor)
        {
            base.Discard(element);
            return;
        }

        editor.Deselect();
        editor.Withdraw(element);
    }

    private void SetSnapshotCameras()
    {
        foreach (var camera in new[] { SnapshotCamera, PreviewCamera })
        {
            if (camera.IsAlive())
                (camera.Transform.Position, camera.Transform.Rotation) = (Camera.Transform.Position, Camera.Transform.Rotation);
        }
    }
}
