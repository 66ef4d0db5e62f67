/*
 * Loads and shows the body or face picture of an avatar, given either a profile or bare picture
 * paths. Both Show methods end in ShowSource, which starts a load only if the paths have changed;
 * StartLoad then picks the path that suits SnapshotType. If the picture of a known player fails to
 * load, AskAnew refreshes his profile and either shows the new paths or leaves the failure to the
 * base class.
 */
using Engine.Drawing;
using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Shows a player's avatar. A click publishes an <see cref="AvatarClickedEvent"/>.</summary>
public sealed class AvatarSnapshot : SnapshotBase
{
    /// <summary>The value of a picture's path if there is no picture.</summary>
    public const string SNAPSHOT_NOT_AVAILABLE = "N/A";

    /// <summary>
    /// Null if only paths are known; clicks then publish nothing and a failed picture is not asked
    /// for anew.
    /// </summary>
    private Profile? currentProfile;
    /// <summary>
    /// The paths shown last. Null means that nothing is shown, which differs from a pair of two
    /// null paths.
    /// </summary>
    private (string? Full, string? Face)? snapshotSource;
    /// <summary>
    /// Limits AskAnew to one attempt per pair of paths; ShowSource resets it when the paths change.
    /// </summary>
    private bool hasAskedAnew;

    [Authored]
    private Button? Button { get; set; }

    [Authored]
    private AvatarSnapshotType SnapshotType { get; set; } = AvatarSnapshotType.Face;

    public void Show(Profile profile)
    {
        // Set even if the paths are unchanged, so that a click reports the profile shown last.
        currentProfile = profile;
        ShowSource(profile.SnapshotSource);
    }

    /// <summary>Shows an avatar by the paths of its pictures, if its player is unknown.</summary>
    public void Show((string? Full, string? Face) source)
    {
        // Checked before the profile is cleared, so that a known player stays clickable if his own
        // paths are passed.
        if (source == snapshotSource)
            return;

        currentProfile = null;
        ShowSource(source);
    }

    /// <summary>
    /// Forgets the paths too; otherwise showing the same avatar again would count as unchanged and
    /// load nothing.
    /// </summary>
    public override void Clear()
    {
        (currentProfile, snapshotSource) = (null, null);
        base.Clear();
    }

    protected override IAssetLoader<Texture>? StartLoad()
    {
        var path = SnapshotType == AvatarSnapshotType.Body ? snapshotSource?.Full : snapshotSource?.Face;
        return string.IsNullOrEmpty(path) || path == SNAPSHOT_NOT_AVAILABLE ? null : Managers.AssetManager.LoadUgcSnapshot(path);
    }

    protected override void SetTexture(Texture? texture)
    {
        base.SetTexture(texture);
        if (SnapshotType == AvatarSnapshotType.Face)
            FitInContainer();
    }

    /// <summary>Asks for the present picture once, because only the friends of a player hear that he has changed his clothes.</summary>
    protected override void OnFailed(string errorMessage)
    {
        if (currentProfile is { } profile && !hasAskedAnew && DataModels.Get<UserSession>().IsLoggedIn())
            AskAnew(profile, errorMessage).Detach("A player is shown without his picture");
        else
            base.OnFailed(errorMessage);
    }

    protected override string? GetFallbackKey() => Managers.UIManager.UIConfig.AvatarSnapshotFallback?.RuntimeKey;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!Button.IsAlive())
            return;

        // Removing the handlers first keeps a click from being published twice if this runs again.
        Button.Clicked.RemoveAll();
        Button.Clicked.Add(OnClicked);
    }

    protected override void OnRemoved() => Button.OrNull()?.Clicked.RemoveAll();

    private void ShowSource((string? Full, string? Face) source)
    {
        if (source == snapshotSource)
            return;

        (snapshotSource, hasAskedAnew) = (source, false);
        LoadSnapshot();
    }

    private async Task AskAnew(Profile profile, string errorMessage)
    {
        var missing = snapshotSource;
        // Set before the wait, so that another failure in the meantime goes to the base class.
        hasAskedAnew = true;
        await Managers.ProfileManager.UpdateProfileSnapshot(profile, Lifetime);
        // During the wait the view may have been cleared or given another avatar, which a late
        // answer must not replace.
        if (currentProfile != profile || snapshotSource != missing)
            return;

        // ShowSource would ignore unchanged paths, so the postponed failure is passed on here.
        if (profile.SnapshotSource == missing)
            base.OnFailed(errorMessage);
        else
            ShowSource(profile.SnapshotSource);
    }

    private void OnClicked()
    {
        if (currentProfile is not null)
            ServiceLocator.GetInstance<IEventBus>().Publish(new AvatarClickedEvent(currentProfile));
    }
}
