using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Avatars;
using Zephra.Net;
using Zephra.Shops;

namespace Vyx2.Avatars;

/// <summary>Completes a new player's avatar: buys the items that it wears, saves it and lets him enter the game.</summary>
public sealed class AvatarCreatorEventHandler : IEventHandler<AvatarCreatorEvent>
{
    private static AvatarPreview? Preview => Managers.GlobalValuesManager.Get<CurrentAvatarPreview, AvatarPreview>();

    public void Execute(AvatarCreatorEvent e)
    {
        switch (e.Type)
        {
            case AvatarCreatorEventType.GENDER_SELECTED:
                EventBus.Instance.Publish(new AvatarCreatorEvent(AvatarCreatorEventType.ADD_ITEMS_FROM_AVATAR_TO_BASKET));
                break;
            case AvatarCreatorEventType.OPEN or AvatarCreatorEventType.CLOSE:
                Selection.Item = null;
                break;
            case AvatarCreatorEventType.CREATE_USER_AVATAR:
                Begin(new Road("3422", DispatchLoginSuccess));
                break;
            case AvatarCreatorEventType.CREATE_AVATAR_FOR_EXISTING_USER:
                EventBus.Instance.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.SHOW_SPLASH_SCREEN));
                Begin(new Road("3423", Controllers.Get<VYX2LoginController>().ProceedToDivuv));
                break;
        }
    }

    private static void Begin(Road road)
    {
        UnsavedFirstLook.Keep();
        var making = BuyAndSave(road);
        App.Lifecycle.FinishBeforeQuit(making);
        making.Detach("The player's first avatar could not be made");
    }

    private static async Task BuyAndSave(Road road)
    {
        try
        {
            await PurchaseBasketContents();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, $"The first avatar's clothes could not be bought: '{GetItemsString(e as PurchaseException)}'");
            await RetryPopup.Open(road.ErrorCode, () => Begin(road));
            return;
        }

        await Save(road);
    }

    /// <summary>Saves the avatar and lets the player in. On failure he can only try again; the items are not bought again.</summary>
    private static async Task Save(Road road)
    {
        if (await TrySave())
        {
            UnsavedFirstLook.Forget();
            road.Proceed();
            return;
        }

        Report.Error("Could not save the avatar");
        await RetryPopup.Open(road.ErrorCode, () => Save(road).Detach("The player's first avatar could not be saved"));
    }

    private static async Task<bool> TrySave()
    {
        try
        {
            return await Controllers.Get<AvatarSavingController>().SaveAvatarFromPreview(Preview);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The player's first avatar could not be saved");
            return false;
        }
    }

    private static string GetItemsString(PurchaseException? refusal) => string.Join(", ", refusal?.Items.Select(item => item.ListingId) ?? []);

    private static async Task PurchaseBasketContents()
    {
        if (!await BuyAllItemsOnAvatar())
            Report.Error("Not everything in the basket could be bought");
    }

    /// <summary>Buys the items that the player does not own yet. Returns false if the server sold another number of items.</summary>
    private static async Task<bool> BuyAllItemsOnAvatar()
    {
        if (VyxAvatarModel.Active is not { } avatar)
            return true;

        await WearOwnCopies(avatar);
        var wanted = NotYetBought(avatar);
        if (wanted.Length == 0)
            return true;

        var bought = await Services.Require<IManagedPurchaseService>()
            .PurchaseItemsAsync(Current.Profile!.Id!, wanted, gameId: null, CancellationToken.None);
        if (bought.Count != wanted.Length)
        {
            Report.Error("Not everything that the avatar wears could be bought");
            return false;
        }

        foreach (var item in bought)
            avatar.AddItem(item as IVyxAvatarItemModel);
        Preview?.SetAvatarModel(avatar);
        return true;
    }

    /// <summary>Uses copies that the player already owns, for example from a failed attempt. The server would not sell them again.</summary>
    private static async Task WearOwnCopies(VyxAvatarModel avatar)
    {
        var owned = await Services.Require<IManagedInventoryService>().GetInventoryItemsAsync(Current.Profile!.Id!, tagIds: null, gameId: null, CancellationToken.None);
        foreach (var item in NotYetBought(avatar))
            avatar.AddItem(owned.FirstOrDefault(own => own.Item.Id == item.Item.Id) as IVyxAvatarItemModel);
    }

    private static VYXItemRelation[] NotYetBought(VyxAvatarModel avatar) =>
        [.. avatar.GetAllItems().OfType<VYXItemRelation>().Where(item => item.IsPurchasable(isAlsoPurchaseableWhenItemIsFree: false))];

    private static void DispatchLoginSuccess() => EventBus.Instance.Publish(
        new LoginEvent(LoginEventType.LOGIN_SUCCESSFUL, new LoginPayload { SessionData = DataModels.Get<UserSession>() }));

    /// <summary>Why the player makes his first avatar, at the sign-up or later: the code that he reads if it fails, and the step that follows.</summary>
    private sealed record Road(string ErrorCode, Action Proceed);
}
