/*
 * Drives the home button of a profile. Setup connects the click and the level-up event, Load fills
 * the button for one profile and can run again when it is refreshed, and TearDown disconnects
 * both. The lock state is computed from the stored profile and attributes at each use, so a click
 * judges the current state, while the visible lock is updated in Load and after a level-up.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Account;
using Vyx2.Creations;
using Vyx2.Hud;
using Vyx2.UI;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.Rewards;
using Zephra.Social;

namespace Vyx2.Social;

/// <summary>Shows the picture of a player's home and leads there. The user's own home is locked until he reaches a certain level.</summary>
public sealed class MyHomeButton : ZephraBehaviour
{
    private Action? onClick;
    private Profile? profile;
    private VYX2ProfileAttributes? attributes;

    public Button Button { get; set; } = null!;

    public RawImage MyHomeSnapshot { get; set; } = null!;

    /// <summary>A drawn house, which stands there until the picture has loaded.</summary>
    public SceneObject Placeholder { get; set; } = null!;

    public TextGraphic MyHomeTitle { get; set; } = null!;

    public LevelGating MyHomeLevelRequirement { get; set; } = null!;

    public RectTransform MyHomeNotificationContainer { get; set; } = null!;

    /// <summary>
    /// Compares ids, so another object for the same player still counts as his own.
    /// </summary>
    private bool IsOwn => profile?.Id == Current.Profile?.Id;

    private bool HasHome => attributes?.HasMyHome == true;

    /// <summary>
    /// Only the user's own missing home can be locked. Another player without a home gets a
    /// disabled button instead.
    /// </summary>
    private bool IsLocked => IsOwn && !HasHome && !MyHomeLevelGatingController.MyProfileCanSelectFirstHome();

    public void Setup(Action myHomeClicked)
    {
        onClick = myHomeClicked;
        Button.Setup(Clicked);
        EventBus.Instance.BindToEvent<ExperienceEvent>(OnExperience);
    }

    public async Task Load(Profile profile, VYX2ProfileAttributes attributes, int currentLevel, CancellationToken token)
    {
        // Read before the fields are overwritten, so that a refresh does not register the
        // notification container a second time.
        var isFirstLoad = this.profile is null;
        (this.profile, this.attributes) = (profile, attributes);
        if (IsOwn && isFirstLoad)
            FirstHomeUnlockedNotificationController.Instance.RegisterRenderer(MyHomeNotificationContainer);

        // The user's own button stays clickable while it is locked, so that a click can explain
        // the required level.
        Button.IsInteractable = IsOwn || HasHome;
        // A repeated load also returns to the drawn house until the new picture is there.
        ShowSnapshot(false);
        if (IsLocked)
            MyHomeLevelRequirement.Setup(MyHomeLevelGatingController.FirstHomeLevel, currentLevel);
        else
            MyHomeLevelRequirement.HideLock();

        // Sets the general title again on each load; UpdateSnapshot may replace it with the name
        // of the home.
        MyHomeTitle.Get<TemplateLocalize>()!.Key = IsOwn || HasHome ? "VYX2_PROFILE_HOME" : "VYX2_PROFILE_NO_HOME";
        if (HasHome)
            await UpdateSnapshot(attributes, token);
    }

    /// <summary>
    /// Must pass the same methods as Setup, or the button and the event bus would keep calling this
    /// object.
    /// </summary>
    public void TearDown()
    {
        onClick = null;
        Button.TearDown(Clicked);
        EventBus.Instance.UnbindFromEvent<ExperienceEvent>(OnExperience);
    }

    private async Task UpdateSnapshot(VYX2ProfileAttributes owner, CancellationToken token)
    {
        var home = await UgcManager.GetUgcInfo(owner.DefaultMyHome!, token);
        // Without information about the home there is no second request, and both failures end in
        // the same report. The placeholder and the general title then stay.
        var picture = home is null ? null : await UgcManager.TryGetUgcSnapshot(home, token);
        if (picture is null)
        {
            Report.Error("The snapshot of a home did not load", $"Profile: '{owner.ProfileId}'");
            return;
        }

        // The texture is set before the image is shown, so that no old or empty picture appears.
        MyHomeSnapshot.Texture = picture;
        ShowSnapshot(true);

        // A home has no name until its owner saves it. Until then the button says "Home".
        if (!string.IsNullOrEmpty(home!.Title))
            MyHomeTitle.Get<TemplateLocalize>()!.SetValue(RichText.Escape(home.Title));
    }

    private void ShowSnapshot(bool isShown)
    {
        MyHomeSnapshot.SceneObject.SetActive(isShown);
        Placeholder.SetActive(!isShown);
    }

    private void Clicked()
    {
        // The lock is checked first, because a locked home is also the user's own and would
        // otherwise pass the second condition.
        if (IsLocked)
            MyHomeLevelRequirementInfoPopup.Show();
        else if (IsOwn || HasHome)
            onClick?.Invoke();
    }

    private void OnExperience(ExperienceEvent e)
    {
        // Compares with "at least", so a rise past the required level also removes the lock: if 5
        // were required, reaching 6 would do.
        if (e is { Type: ExperienceEventType.LEVELED_UP, Payload: ExperienceLevelledUpPayload reached }
            && reached.LevelReachedPayload.LevelReached >= MyHomeLevelGatingController.FirstHomeLevel)
            MyHomeLevelRequirement.HideLock();
    }
}
