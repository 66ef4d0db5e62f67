/*
 * Runs the choice of gender on a set of avatar stands. OnAwake subscribes to the stands' clicks,
 * and Initialize then clears the choice, fills the stands and allows selection. A click on a stand
 * reaches OnAvatarSelected, which stores the gender and passes the event on to outside listeners.
 * The chosen gender is static, so it can be read without a reference to this controller.
 */
using Engine.Drawing;
using Vyx2.Account;
using Zephra.Analytics;

namespace Vyx2.Avatars;

/// <summary>Shows a girl and a boy side by side, and tells which of them the new player clicks.</summary>
public sealed class AvatarCreatorController : ZephraBehaviour
{
    private static readonly StaticState<string> Chosen = new(() => "");

    private bool genderSelectEnabled;

    /// <summary>Raised when the player clicks an avatar. The argument is its gender.</summary>
    public event EventHandler<string>? SkeletalAvatarSelectedEvent;

    /// <summary>The chosen gender; empty until the player has chosen one.</summary>
    public static string CurrentGender => Chosen.Value;

    public GenderedAvatarRandomizer GirlAvatarRandomizer { get; set; } = null!;

    public GenderedAvatarRandomizer BoyAvatarRandomizer { get; set; } = null!;

    public bool IsInitialized { get; private set; }

    [Authored]
    private List<AvatarSelector> AvatarSelectors { get; set; } = [];

    [Authored]
    private Camera CreatorCamera { get; set; } = null!;

    public void Initialize()
    {
        EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.HIDE_SPLASH_SCREEN));
        genderSelectEnabled = true;
        // Clears a choice left from an earlier visit, since the static value does not belong to
        // this instance.
        SetGender("");
        foreach (var stand in AvatarSelectors)
            stand.Initialize();
        GirlAvatarRandomizer.Initialize();
        BoyAvatarRandomizer.Initialize();
        IsInitialized = true;
        ServiceLocator.GetInstance<IAnalyticsPathManager>().TraversePath("avatar_creation", "select_gender", "client");
    }

    /// <summary>Redraws the avatar of the given gender.</summary>
    public void UpdateModel(string? gender)
    {
        foreach (var stand in AvatarSelectors)
        {
            // Passes the stand its own model again, which makes the renderer take over changes
            // made to that model. Stands without a model are skipped.
            if (stand.GetCurrentAvatarModel() is { } model && model.Gender == gender)
                stand.RefreshModel(model);
        }
    }

    /// <summary>
    /// Returns null if no stand holds a model of this gender; the comparison is exact, including
    /// case.
    /// </summary>
    public VyxAvatarModel? GetAvatarModel(string gender) =>
        AvatarSelectors.Select(stand => stand.GetCurrentAvatarModel()).FirstOrDefault(model => model?.Gender == gender);

    /// <summary>Shows the look on the stand of its gender.</summary>
    public void Show(VyxAvatarModel look) => AvatarSelectors.Find(stand => stand.Gender.ToString() == look.Gender)?.RefreshModel(look);

    /// <summary>
    /// Only stores the value; SkeletalAvatarSelectedEvent is raised by clicks alone.
    /// </summary>
    public void SetGender(string gender) => Chosen.Value = gender;

    public void SetCamerasEnabled(bool isEnabled) => CreatorCamera.Enabled = isEnabled;

    /// <summary>
    /// Blocks clicks on the avatars, but not calls to SetGender.
    /// </summary>
    public void SetGenderSelectEnabled(bool selectEnabled) => genderSelectEnabled = selectEnabled;

    protected override void OnAwake()
    {
        foreach (var stand in AvatarSelectors)
            stand.AvatarSelectedEvent += OnAvatarSelected;
    }

    protected override void OnDestroyed()
    {
        EventBus.Instance.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.CLOSE));
        foreach (var stand in AvatarSelectors)
            stand.AvatarSelectedEvent -= OnAvatarSelected;
    }

    private void OnAvatarSelected(object? stand, string gender)
    {
        if (!genderSelectEnabled)
            return;

        // The gender is stored first, so that handlers of the event already find it in
        // CurrentGender.
        SetGender(gender);
        SkeletalAvatarSelectedEvent?.Invoke(this, gender);
    }
}
