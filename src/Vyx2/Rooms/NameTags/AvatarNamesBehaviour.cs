using System.Numerics;
using Engine.Drawing;
using Vyx2.Core;
using Vyx2.UI;

namespace Vyx2.Rooms;

/// <summary>The name tags of a room. A tag that covers another avatar becomes transparent. To save time, only one tag is checked per frame.</summary>
public sealed class AvatarNamesBehaviour : ZephraBehaviour
{
    /// <summary>Path of the template that contains this component.</summary>
    public const string TemplatePath = "templates/AvatarNames/Avatar Names Controller";

    private const string TagPath = "templates/AvatarNames/Avatar name";
    private const int ObjectPoolDefaultCapacity = 15;

    private readonly OrderedDictionary<int, AvatarName> names = [];
    private Camera mainCamera = null!;
    private Camera? uiCamera;
    private IsometricViewer isometricRoom = null!;
    private VYX2TemplatePool? avatarNamesObjectPool;
    private int currentIndex;

    /// <summary>Raised when a new avatar has received its name tag.</summary>
    public event Action<AvatarName>? AvatarNameChanged;

    public IReadOnlyDictionary<int, AvatarName> AvatarIdsToAvatarNames => names;

    public void Initialize(Camera camera, IsometricViewer roomViewer)
    {
        mainCamera = camera;
        isometricRoom = roomViewer;
        uiCamera = UIUtility.GetUICamera();
        avatarNamesObjectPool = new VYX2TemplatePool(App.Resources.Load<SceneObject>(TagPath), Transform, ObjectPoolDefaultCapacity);
    }

    public void AvatarAdded(string profileId, int avatarId)
    {
        if (names.TryGetValue(avatarId, out var known))
        {
            Report.Error($"Avatarname was already added to {avatarId}. Same profile id? {known.OwnerProfileId == profileId} ");
            return;
        }

        if (isometricRoom.GetAvatarTransform(avatarId) is not { } avatar)
            return;

        var tag = avatarNamesObjectPool!.Get().Get<AvatarName>()!;
        tag.Initialize(avatar, mainCamera, profileId);
        names[avatarId] = tag;
        AvatarNameChanged?.Invoke(tag);
    }

    public void AvatarDestroyed(int avatarId)
    {
        if (!names.Remove(avatarId, out var tag))
            return;

        tag.ClearProfile();
        avatarNamesObjectPool!.Release(tag.SceneObject);
    }

    /// <summary>The name tag of an avatar, or null if it has none yet.</summary>
    public AvatarName? GetAvatarName(int avatarId) => AvatarIdsToAvatarNames.GetValueOrDefault(avatarId);

    protected override void OnLateUpdate()
    {
        // Even a single tag is checked: it may still be transparent because of an avatar that has left.
        if (names.Count == 0 || !uiCamera.IsAlive() || !mainCamera.IsAlive())
            return;

        currentIndex = (currentIndex + 1) % names.Count;
        var (owner, tag) = names.GetAt(currentIndex);
        var corners = UIUtility.GetCornersInScreenSpace(tag.GetTextUi().RectTransform, uiCamera);
        tag.SwitchTransparency(CoversAnother(owner, corners) ? AlphaController.AlphaState.Semi : AlphaController.AlphaState.Full);
    }

    protected override void OnDestroyed()
    {
        avatarNamesObjectPool?.Clear();
        AvatarNameChanged = null;
    }

    private bool CoversAnother(int owner, RectCorners tag)
    {
        foreach (var (other, _) in names)
        {
            if (other != owner && CollisionDetector2d.IsLineIntersectingRect(
                OnScreen(isometricRoom.GetAvatarPosition(other)), OnScreen(isometricRoom.GetAvatarHeadPosition(other)), tag))
                return true;
        }

        return false;
    }

    private Vector2 OnScreen(Vector3 point) => mainCamera.WorldToScreen(point).AsVector2();
}
