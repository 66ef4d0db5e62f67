/*
 * Runs a popup in which the player taps a gift box until it opens, and leaves it to subclasses
 * what the gift is and how it is paid out. SetupComponents reads the parameters and finds the
 * parts of the layout, then OnLoaded prepares data, animator, particles, texts and pictures;
 * ResetData repeats only the data steps for another gift. A tap goes to
 * GiftInteractionButtonClicked, which refuses it or passes it on to TriggerBumpAnimation,
 * depending on GiftStatus. The animator and the particles get ready asynchronously, so a tap can
 * arrive before them.
 */
using Engine.Animation;
using Engine.Particles;
using Vyx2.Assets;
using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>A gift box that the player opens by tapping. The animation counts the taps and claims the gift when the box is open.</summary>
public abstract partial class OpenGiftPopupBase : UILoadable
{
    public const string SparkleParticleKey = "receive_gift_particles_sparkle";
    public const string BurstParticleKey = "receive_gift_particles_burst";
    public const string AnimatorControllerName = "controller_gift_open";
    public const string TapCount = "Tap_Count";
    public const string BoxTap = "Box_Tap";
    public const string TapInvalid = "Tap_Invalid";
    public const string Tap = "Tap";
    public const string GiftAvailability = "Gift_Availability";
    /// <summary>
    /// Compared with the animator's count before the current tap, so the third tap opens the box:
    /// counts 0 and 1 only bump it, count 2 opens it.
    /// </summary>
    public const int BumpsBeforeOpening = 2;

    private const string Title = "bb06fa04-ae81-48fc-938e-184fee8e2623";
    private const string GiftBoxButton = "0f6bb00f-6a84-4f02-9605-69852813230e";
    private const string BesideTheGiftButton = "386f338e-bb6d-482a-96dc-ee234f7e25ec";
    private const string Buttons = "82ba3b8f-e62c-4a7f-9161-1c510326a066";
    private const string Gift = "2affe6b6-3dcd-4383-958e-842ee7c8aaeb";
    private const string BoxSparkles = "a3bb1d37-85b8-4ebe-ab00-75d992a0cde6";
    private const string LidSparkles = "64d1616d-0e3a-424f-b4bf-78402ef074b2";
    private const string Stage = "5b07f5da-8ef3-4608-908e-f2400c1002b5";
    private const string Burst = "f6f7e028-b5fc-48de-9907-ef952d984340";

    /// <summary>
    /// Null until LoadBurst has finished. A tap before that still moves the box, only without the
    /// burst.
    /// </summary>
    private ParticleSystem? burstParticle;

    protected Animator? Animator { get; private set; }

    protected bool AnimatorIsInitialized { get; private set; }

    /// <summary>
    /// Decides what a tap does and which text method runs, so it has to be right before SetupTexts;
    /// ExtractParameters and SetupData both run earlier.
    /// </summary>
    protected TimeLimitedRewardsState GiftStatus { get; set; }

    protected Reward? PickUpRewardData { get; set; }

    protected GiftPickupConfig.GiftPickupItem? GiftPickupItemData { get; set; }

    /// <summary>The text key of the title.</summary>
    protected string? MessageLocalsKey { get; set; }

    /// <summary>
    /// ClaimGift sets this before it calls ClaimItem, so further calls do nothing until a subclass
    /// sets it back to false.
    /// </summary>
    protected bool ClaimingGift { get; set; }

    protected TextUI? TitleText { get; private set; }

    protected ButtonUI? GiftInteractionButton { get; private set; }

    protected ButtonUI? BackgroundButton { get; private set; }

    protected ContainerUI? ButtonContainer { get; private set; }

    protected ContainerUI? GiftBoxContainer { get; private set; }

    protected ContainerUI? SparkleParticleBoxContainer { get; private set; }

    protected ContainerUI? SparkleParticleLidContainer { get; private set; }

    /// <summary>Shows another gift. The box stays open as far as it is.</summary>
    public virtual void ResetData(Dictionary<string, object?> parameters)
    {
        Parameters = parameters;
        // Before loading it is enough to keep the parameters, because SetupComponents and OnLoaded
        // use them later.
        if (!IsLoaded())
            return;

        ExtractParameters();
        SetupData();
        SetupTexts();
        SetupPopupImages();
    }

    public virtual void ClaimGift()
    {
        if (ClaimingGift)
            return;

        ClaimingGift = true;
        ClaimItem();
    }

    /// <summary>
    /// Gives the ParticleSystem once it has loaded, or null after reporting an error. The object
    /// stays inactive during the wait. If play is false, the system comes back stopped and empty,
    /// ready for a later Play.
    /// </summary>
    public static async Task<ParticleSystem?> LoadParticles(string particleKey, Transform? container, bool play, CancellationToken token)
    {
        var instance = Managers.ParticlesManager.GetParticle(particleKey, container);
        instance?.Active = false;
        // Waits only while neither flag is set, so success and failure both end it. A null
        // instance ends it at once too, and the check below reports the error.
        await App.Loop.Until(() => instance is not { IsParticleLoaded: false, IsParticleFailedToLoad: false }, token);
        // The instance was made inactive above, so the search has to include inactive objects.
        if (instance?.GetInChildren<ParticleSystem>(includeInactive: true) is not { } system)
        {
            Report.Error("Failed to load particle.");
            return null;
        }

        instance.Transform.LocalScale = System.Numerics.Vector3.One;
        instance.Active = true;
        if (play)
            system.Play();
        else
            system.Stop(clear: true);
        return system;
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Runs before the components are looked up, so on the first load an override finds
        // TitleText and the other components still null.
        ExtractParameters();
        TitleText = GetComponentById<TextUI>(Title);
        GiftInteractionButton = GetComponentById<ButtonUI>(GiftBoxButton);
        BackgroundButton = GetComponentById<ButtonUI>(BesideTheGiftButton);
        ButtonContainer = GetComponentById<ContainerUI>(Buttons);
        GiftBoxContainer = GetComponentById<ContainerUI>(Gift);
        SparkleParticleBoxContainer = GetComponentById<ContainerUI>(BoxSparkles);
        SparkleParticleLidContainer = GetComponentById<ContainerUI>(LidSparkles);
        FindPictures();
        GiftInteractionButton?.Clicked += GiftInteractionButtonClicked;
        BackgroundButton?.Clicked += OnBackgroundButtonClicked;
        ButtonContainer?.Visible = true;
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        SetupData();
        Animator = GetComponentById<ContainerUI>(Stage)?.GetOrAdd<Animator>();
        Animator?.Controller = App.Resources.Load<AnimatorController>($"config/animators/{AnimatorControllerName}");
        // Needs the Animator set above, since it returns at once without one. Loading goes on
        // without waiting for it.
        InitializeAnimator().Detach("The opening of a gift could not be prepared");
        LoadSparkleParticles();
        LoadBurst().Detach("A gift will not burst");
        SetupTexts();
        SetupPopupImages();
    }

    /// <summary>Sets the animator's values again, because it loses them while it is hidden.</summary>
    protected override void OnEnabled()
    {
        base.OnEnabled();
        // If this runs before OnLoaded, Animator is still null and the call does nothing; OnLoaded
        // then makes the first effective one.
        InitializeAnimator().Detach("The opening of a gift could not be shown");
    }

    protected override void OnDisposed()
    {
        GiftInteractionButton?.Clicked -= GiftInteractionButtonClicked;
        BackgroundButton?.Clicked -= OnBackgroundButtonClicked;
        spriteLoader?.Dispose();
        base.OnDisposed();
    }

    protected virtual void OnBackgroundButtonClicked() => Close();

    protected virtual void ExtractParameters()
    {
    }

    protected virtual void SetupData()
    {
    }

    /// <summary>
    /// In a state other than NotYetActive and Active, such as Expired, a tap does nothing.
    /// </summary>
    protected virtual void GiftInteractionButtonClicked()
    {
        if (GiftStatus == TimeLimitedRewardsState.NotYetActive)
            RefuseTap();
        else if (GiftStatus == TimeLimitedRewardsState.Active)
            ActiveGiftInteraction();
    }

    protected virtual void ActiveGiftInteraction() => TriggerBumpAnimation();

    /// <summary>Whether the box moves to invite the player to tap it.</summary>
    protected virtual bool GetInitialAnimatorAvailability() => false;

    protected virtual void TriggerBumpAnimation()
    {
        // Returns if there is no animator, because null does not match the pattern, or if the
        // count is already 3 or more. Otherwise count holds the taps before this one.
        if (Animator?.GetInteger(TapCount) is not (<= BumpsBeforeOpening and var count))
            return;

        Animator.SetTrigger(Tap);
        Animator.SetTrigger(BoxTap);
        if (burstParticle.IsAlive())
        {
            // Stopping before Play restarts a burst that still runs from a quick earlier tap.
            burstParticle.Loops = false;
            burstParticle.Stop();
            burstParticle.Play();
        }

        AudioMappingController.Instance.PlaySound(count < BumpsBeforeOpening ? "snd_gift_interact" : "snd_gift_opened");
    }

    protected virtual void LoadSparkleParticles() => Sparkle(SparkleParticleKey, SparkleParticleBoxContainer, SparkleParticleLidContainer);

    /// <summary>
    /// Runs before the text method of the state and shows the title again, which
    /// SetupTextActiveState may have hidden for the gift before.
    /// </summary>
    protected virtual void SetupTextInitialState()
    {
        TitleText?.Visible = true;
        TitleText?.SetLocalizeKey(MessageLocalsKey);
    }

    protected virtual void SetupTextNotActiveState()
    {
    }

    protected virtual void SetupTextActiveState() => TitleText?.Visible = !string.IsNullOrEmpty(MessageLocalsKey);

    /// <summary>Gives the player the content of the box.</summary>
    protected virtual void ClaimItem()
    {
    }

    protected void RefuseTap()
    {
        Animator?.SetTrigger(TapInvalid);
        PickupManager.Instance.SendQuillfenEvent("inactive", PickUpRewardData?.Id);
    }

    /// <summary>
    /// Fills only containers without children, so a repeated call adds no second particles to a
    /// container that already has some. OfType drops the null containers.
    /// </summary>
    protected void Sparkle(string particleKey, params ContainerUI?[] containers)
    {
        foreach (var container in containers.OfType<ContainerUI>().Where(container => container.Transform.ChildCount == 0))
            LoadParticles(particleKey, container.Transform, play: true, Lifetime).Detach("A gift does not sparkle");
    }

    private async Task LoadBurst() =>
        burstParticle = await LoadParticles(BurstParticleKey, GetComponentById<ContainerUI>(Burst)?.Transform, play: false, Lifetime);

    private async Task InitializeAnimator()
    {
        if (Animator is not { } animator)
            return;

        await App.Loop.Until(() => animator.IsInitialised, Lifetime);
        AnimatorIsInitialized = true;
        // The availability is asked for after the wait, so it fits the gift that is shown by then,
        // even if ResetData has changed it meanwhile.
        animator.SetInteger(GiftAvailability, GetInitialAnimatorAvailability() ? 1 : 0);
    }

    private void SetupTexts()
    {
        SetupTextInitialState();
        if (GiftStatus == TimeLimitedRewardsState.NotYetActive)
            SetupTextNotActiveState();
        else if (GiftStatus == TimeLimitedRewardsState.Active)
            SetupTextActiveState();
    }
}
