/*
 * Shows a player's name as two texts, a main one and its outline, each faded by its own
 * AlphaController. Initialize creates these controllers, so it has to run before
 * SwitchTransparency or RenderVip, and it then starts loading the profile. Load stores the
 * profile, writes the name and registers the tag for the membership status. ClearProfile undoes
 * all this; it runs before a new profile is set, when the avatar goes and when the tag is
 * destroyed.
 */
using Engine.Drawing;
using Engine.Text;
using Vyx2.Avatars;
using Vyx2.Hud;
using Vyx2.UI;
using Zephra.Social;
using static Vyx2.UI.AlphaController;

namespace Vyx2.Rooms;

/// <summary>The name tag at an avatar's feet. Tags are reused for other avatars, so nothing of the previous one may remain.</summary>
public sealed class AvatarName : UIFollowWorldObject, IMembershipStatusRenderer
{
    private Profile? profile;
    /// <summary>
    /// Cancels the running load. It stays set after the load has ended, until ClearProfile disposes
    /// it.
    /// </summary>
    private CancellationTokenSource? loading;

    public AlphaController MainAlphaController { get; private set; } = null!;

    public AlphaController OutlineAlphaController { get; private set; } = null!;

    /// <summary>Id of the avatar's player. Known at once, even while his profile is still loading.</summary>
    public string? OwnerProfileId { get; private set; }

    /// <summary>Set while something else controls the tag's transparency, for example while the avatar leaves the room.</summary>
    public bool IgnoreSwitchingTransparency { get; set; }

    [Authored]
    private TextGraphic MainTextfield { get; set; } = null!;

    [Authored]
    private TextGraphic OutlineTextfield { get; set; } = null!;

    public void Initialize(Transform target, Camera mainCamera, string profileId)
    {
        Initialize(target, mainCamera);
        ClearProfile();
        var config = ConfigProvider.Instance.AvatarNameTransparency;
        MainAlphaController = StartFull(MainTextfield, config.NameAlphaValue);
        OutlineAlphaController = StartFull(OutlineTextfield, config.OutlineAlphaValue);
        IgnoreSwitchingTransparency = false;
        // The name arrives only after loading. Without this the previous avatar's name would stay
        // until then, or for good if loading fails.
        SetText("");
        SetProfile(profileId);

        AlphaController StartFull(TextGraphic text, float semiValue)
        {
            // A reused tag may still have the faded alpha of its last avatar, for example 0.2.
            text.Color = text.Color.WithAlpha(1f);
            var alpha = new AlphaController(text, semiValue, minValue: 0f, maxValue: 1f);
            alpha.SetTweenDuration(config.TweenDuration);
            alpha.SwitchTo(AlphaState.Full);
            return alpha;
        }
    }

    public void SetProfile(string profileId)
    {
        ClearProfile();
        OwnerProfileId = profileId;
        loading = new CancellationTokenSource();
        _ = Load(profileId, loading.Token);
    }

    /// <summary>
    /// Works without a profile too, and may be called repeatedly.
    /// </summary>
    public void ClearProfile()
    {
        loading?.Cancel();
        loading?.Dispose();
        loading = null;
        ProfileStatusRenderController.Instance.DeRegisterRenderer(this);
        // Has to come before the field is emptied, or the old profile could still rename this tag.
        profile?.ProfileNameChanged -= SetText;
        (profile, OwnerProfileId) = (null, null);
    }

    /// <summary>Sets the name. The tag is only as wide as its text, so that it counts as covering somebody only if the letters do.</summary>
    public void SetText(string? text)
    {
        MainTextfield.Text = OutlineTextfield.Text = RichText.Escape(text);
        // Measured without limits, so that wrapping cannot narrow the result. AvatarNamesBehaviour
        // tests the corners of this rectangle against the other avatars.
        MainTextfield.RectTransform.SetSize(0, MainTextfield.GetPreferredSize(float.MaxValue, float.MaxValue).X);
    }

    /// <summary>
    /// A request that arrives while switching is ignored is dropped, not kept. AvatarNamesBehaviour
    /// repeats its request when the tag's turn comes again.
    /// </summary>
    public void SwitchTransparency(AlphaState state)
    {
        if (IgnoreSwitchingTransparency)
            return;

        MainAlphaController.SwitchTo(state);
        OutlineAlphaController.SwitchTo(state);
    }

    /// <summary>
    /// Colours the name by membership; null counts as no membership.
    /// </summary>
    public void RenderVip(Membership? membership)
    {
        SetText(profile?.Name);
        var materials = MaterialProvider.Instance;
        MainTextfield.Color = (membership?.IsMember() == true ? materials.VIPProfileNameMat : materials.NormalProfileNameMat).GetColor("_Color");
        OutlineTextfield.Color = OutlineTextfield.Color.WithAlpha(1f);
        // The new colour also replaced the alpha, so the controllers are told only after both
        // texts are set.
        MainAlphaController.BaseColorChanged();
        OutlineAlphaController.BaseColorChanged();
    }

    /// <summary>
    /// Null while the profile is loading, unlike OwnerProfileId.
    /// </summary>
    public string? GetProfileId() => profile?.Id;

    public TextGraphic GetTextUi() => MainTextfield;

    protected override void OnDestroyed() => ClearProfile();

    private async Task Load(string profileId, CancellationToken token)
    {
        try
        {
            var loaded = await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, token);
            if (loaded is null)
                return;

            profile = loaded;
            SetText(profile.Name);
            profile.ProfileNameChanged += SetText;
            // Comes last because GetProfileId and RenderVip read the stored profile.
            ProfileStatusRenderController.Instance.RegisterRenderer(this);
        }
        catch (Exception e)
        {
            // SetProfile does not await this task, so failures are handled here. Cancellation is
            // the normal end when a tag gets another avatar and is not logged.
            if (e is not OperationCanceledException)
                Log.Info($"The name of {profileId} is not known: {e.Message}");
        }
    }
}
