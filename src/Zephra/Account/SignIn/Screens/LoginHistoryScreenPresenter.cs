using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Lists the players who have signed in on this machine.</summary>
public sealed class LoginHistoryScreenPresenter : ScreenPresenter
{
    public const string VIEW_ID = "87f0ded1-ae2e-4293-a802-7954e546d7b0";
    private const string ITEM_LIST_ID = "03efa461-a82a-4807-91b1-aa78c42f2d9b";
    private const string CREATE_NEW_BUTTON_ID = "a3f30721-21f5-461c-89c7-4306f20b00c1";

    private const float RowHeight = 116f;

    /// <summary>How many players stand below each other before the list gets a second column.</summary>
    private const int MostRows = 4;

    private static readonly SinglePresenter<LoginHistoryScreenPresenter> Single = new(() => new LoginHistoryScreenPresenter());

    private ItemListUI? list;
    private float heightWithoutRows;

    private LoginHistoryScreenPresenter() => OpenScreen(VIEW_ID);

    public static LoginHistoryScreenPresenter Open() => Single.Open();

    public static void RefreshData() => Single.Current?.Fill();

    protected override void OnLoaded(UILoadable screen)
    {
        screen.OnClick(CREATE_NEW_BUTTON_ID, LetSomebodyElseIn);
        list = screen.Part<ItemListUI>(ITEM_LIST_ID);
        heightWithoutRows = screen.GetRectTransform().Height - list.RectTransform.Height;
        Fill();
    }

    /// <summary>Leads to the stage. Where the players come from several countries, that of the last one says nothing about the next.</summary>
    private void LetSomebodyElseIn()
    {
        if (DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.DistinctBy(known => LoginBase.GetRegion(known.LoginName)).Skip(1).Any())
            Managers.GlobalValuesManager.Set<CurrentCountryModel>(CountryModel.GetDefaultCountryModel());
        CloseAndPublish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_SCREEN));
    }

    /// <summary>Lists the players, and makes the screen as high as they need.</summary>
    private void Fill()
    {
        if (list is null)
            return;

        var players = DataModels.Get<LoginHistoryDataModel>().GetByPlace();
        var columns = players.Count > MostRows ? 2 : 1;
        var rows = Math.Clamp((players.Count + columns - 1) / columns, 1, MostRows);
        View!.GetRectTransform().SetSize(1, heightWithoutRows + rows * RowHeight + (rows - 1) * list.InternalPadding.Y + 2 * list.ExternalPadding.Y);
        list.SetColumnCount(columns);
        list.GetItemList()!.SetItemModels(players, rebuild: true).Detach("The remembered logins could not be listed");
    }
}
