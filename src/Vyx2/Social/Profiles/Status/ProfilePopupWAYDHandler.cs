using System.Globalization;
using Engine.Text;
using Engine.UI;
using Vyx2.Analytics;
using Vyx2.Creations;
using Vyx2.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Shows a player's status and the number of its hearts. The owner can write a new status; others can love or report it.</summary>
public sealed partial class ProfilePopupWAYDHandler : ZephraBehaviour, IDisposable
{
    private const string Entity = nameof(QuillfenFeatureName.status_update);

    private readonly ClickHandlers clicks = new();
    private ProfilePopup popup = null!;
    private CancellationToken token;
    private PGCDownloadingInfoBase? statusUgcInfo;

    /// <summary>The text that was loaded or saved last; null if there is none yet.</summary>
    private string? textCache;

    /// <summary>Whether the player has a status that did not load. It is asked for again until it does or he begins to write.</summary>
    private bool isMissing;

    private int loveCount;

    public ZepInputField WaydInputField { get; set; } = null!;

    /// <summary>The placeholder of the text field, which is shown only while the field is empty.</summary>
    public TemplateLocalize EmptyStatusText { get; set; } = null!;

    public WAYDViewer WaydViewer { get; set; } = null!;

    public Button StatusMenuButton { get; set; } = null!;

    public SceneObject StatusMenuContainer { get; set; } = null!;

    public Button ReportWaydButton { get; set; } = null!;

    /// <summary>An invisible button behind the open menu. A click on it closes the menu.</summary>
    public Button ReportWaydCloseButton { get; set; } = null!;

    public LoveItToggleTemplate LoveItToggle { get; set; } = null!;

    public Image HeartIcon { get; set; } = null!;

    public TextGraphic LoveItTextCounter { get; set; } = null!;

    private ProfilePopupCommentHandler Comments => popup.GetCommentHandler();

    public void Setup(ProfilePopup profilePopup, CancellationToken newCancellationToken)
    {
        popup = profilePopup;
        token = newCancellationToken;
        statusUgcInfo = null;
        textCache = null;
        isMissing = false;
        WaydInputField.SetSilently("");
        SetupEditing();
        clicks.Add(StatusMenuButton, () => ShowMenu(!StatusMenuContainer.ActiveSelf), isShown: false);
        clicks.Add(ReportWaydButton, Report, isShown: true);
        clicks.Add(ReportWaydCloseButton, () => ShowMenu(false));
        ShowMenu(false);
        LoveItToggle.LovitRequestSent += OnLoved;
        LoveItToggle.UnlovitRequestSent += OnUnloved;
        LoveItToggle.SceneObject.SetActive(false);
        ShowLoveCounter(false);
        EventBus.Instance.BindToEvent<UgcCreatedEvent>(OnCreated);
        LoadWAYD();
        RepeatedWork.Every(RepeatedWork.SecondsUntilSeen, () => FollowChanges(newCancellationToken), "The numbers of a status do not follow", newCancellationToken);
    }

    public void Dispose()
    {
        if (IsWriting && WaydEditConfirmButton.IsInteractable)
            KeepBegun();
        IsWriting = false;
        clicks.Clear();
        EventBus.Instance.UnbindFromEvent<UgcCreatedEvent>(OnCreated);
        LoveItToggle.LovitRequestSent -= OnLoved;
        LoveItToggle.UnlovitRequestSent -= OnUnloved;
    }

    /// <summary>Shows the new status of the displayed player. The user's own new status is already visible.</summary>
    private void OnCreated(UgcCreatedEvent created)
    {
        if (created.Type == UGCTypeStrings.WAYD && !popup.IsMyProfile())
            ShowNewStatus(created.UgcId, token).Detach("A new status does not show on the open profile");
    }

    private async Task ShowNewStatus(string id, CancellationToken token)
    {
        if (await UgcManager.GetUgcInfo(id, token) is not { } info || info.Owner != popup.GetProfileId())
            return;

        popup.GetProfileAttributes().SetWAYD(id);
        textCache = null;
        await Load(token);
    }

    private void LoadWAYD() => Load(token).Detach("The status of a profile could not be loaded");

    private async Task Load(CancellationToken token)
    {
        try
        {
            if (textCache is null && popup.GetProfileAttributes().HasWAYD)
            {
                // A status that comes while the player writes would replace his words.
                WaydEditButton.IsInteractable = WaydInputFieldButton.IsInteractable = false;
                await PrepLoveIt(token);
            }
            else
                ShowCachedText();
        }
        finally
        {
            // The owner can write a new status even if the old one could not be loaded.
            if (!token.IsCancellationRequested)
            {
                UpdateComments();
                WaydEditButton.IsInteractable = WaydInputFieldButton.IsInteractable = true;
            }
        }
    }

    private async Task PrepLoveIt(CancellationToken token)
    {
        Comments.SetCommentsUIVisibility(false);
        EmptyStatusText.SetValue("");
        PGCDownloadingInfoBase? info = null;
        try
        {
            info = await new GetUGCInfoRequest(popup.GetProfileAttributes().WAYD!).Send(token);
        }
        catch (ServiceNotFoundException)
        {
            // It is hidden from others, because its author is locked, for example.
            isMissing = false;
            PutEmptyStatusText();
            return;
        }
        catch (ServiceException)
        {
            // It is asked for again.
        }

        // The attributes may name any creation, even another player's. Only the player's own statuses have been filtered.
        var isStatus = info is { Type: UGCTypeStrings.WAYD } && info.Owner == popup.GetProfileId();
        isMissing = info is null || (isStatus && await WaydViewer.Load(info, token) is null);
        token.ThrowIfCancellationRequested();
        if (isMissing)
            return;

        if (isStatus)
            (statusUgcInfo, textCache) = (info, WaydInputField.Text);
        if (string.IsNullOrWhiteSpace(textCache))
        {
            PutEmptyStatusText();
            return;
        }

        StatusMenuButton.SceneObject.SetActive(!popup.IsMyProfile());
        var reactions = await LoveItToggle.SetUGCInfo(info!, info!.Owner, token);
        SetLoveCount(CountLoves(reactions));
        ShowLoveCounter(true);
    }

    private async Task FollowChanges(CancellationToken token)
    {
        if (isMissing && !IsWriting)
        {
            await Load(token);
            return;
        }

        if (!LoveItTextCounter.SceneObject.ActiveSelf || statusUgcInfo?.Id is not { } id)
            return;

        var reactions = await UgcManager.GetUnlessLoved(() => LoveItButtons.GetReactions(id, token), () => loveCount);
        if (reactions is null || statusUgcInfo?.Id != id)
            return;

        SetLoveCount(CountLoves(reactions));
        Comments.SetCommentsCount();
    }

    private void ShowCachedText()
    {
        var hasText = !string.IsNullOrWhiteSpace(textCache);
        if (hasText)
            WaydInputField.SetSilently(textCache!);
        else
            PutEmptyStatusText();
        ShowLoveCounter(hasText);
    }

    private void PutEmptyStatusText()
    {
        WaydInputField.SetSilently("");
        ShowStanding();
    }

    private void UpdateComments()
    {
        Comments.SetupCommentsComponents(statusUgcInfo, WaydInputField.Text);
        Comments.SetCommentsCount();
    }

    /// <summary>Shows the number of hearts. In other players' profiles the heart icon is hidden, because the button has one.</summary>
    private void ShowLoveCounter(bool isShown)
    {
        LoveItTextCounter.SceneObject.SetActive(isShown);
        HeartIcon.SceneObject.SetActive(isShown && popup.IsMyProfile());
    }

    private static int CountLoves(List<Reaction> reactions) => reactions.Find(reaction => reaction.ReactionTypeId == LoveItEvent.ReactionType)?.Count ?? 0;

    private void SetLoveCount(int count) => LoveItTextCounter.Text = (loveCount = count).ToString(CultureInfo.InvariantCulture);

    private void OnLoved(object? sender, EventArgs e)
    {
        SetLoveCount(loveCount + 1);
        QuillfenVYX2Setup.SetUserInteractionContext(popup.GetProfile(), popup.GetProfileLevel().ToString(CultureInfo.InvariantCulture));
        QuillfenEntityActionHandler.CreateEvent(Entity, "give", actionSub1: "like");
    }

    private void OnUnloved(object? sender, string ugcId)
    {
        if (ugcId == LoveItToggle.UgcInfoId)
            SetLoveCount(loveCount - 1);
    }

    private void ShowMenu(bool isShown)
    {
        StatusMenuContainer.SetActive(isShown);
        ReportWaydCloseButton.SceneObject.SetActive(isShown);
    }

    private void Report()
    {
        var id = statusUgcInfo!.Id;
        EventBus.Instance.Publish(new ReportContentEvent(popup.GetProfile(), id, "UGC"));
        EventBus.Instance.Publish(new ModerationEvent(ModerationEventType.OPEN_UGC_IN_MOD_TOOL, new ModerationUgcPayload(new DisplayUGCRequestData(id, null))));
        ShowMenu(false);
    }
}
