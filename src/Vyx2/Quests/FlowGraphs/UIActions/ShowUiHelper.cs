namespace Vyx2.Quests;

/// <summary>Replaces all arrows and hands on the screen by a single one. Without an address it only removes them.</summary>
public sealed class ShowUiHelper : ActionUnit
{
    private readonly ValueInput<string> uiAddress;
    private readonly ValueInput<string> whereToPlaceId;

    public ShowUiHelper()
    {
        uiAddress = AddValueInput("UiAddress", "");
        whereToPlaceId = AddValueInput("WhereToPlaceId", "");
    }

    protected override void Run()
    {
        IntroQuestUiDb.RemoveUiHelpers();
        if (uiAddress.Value.Length > 0)
            _ = IntroQuestUiDb.AddUi(uiAddress.Value, whereToPlaceId.Value);
    }
}
