namespace Vyx2.Quests;

/// <summary>Shows one helper in place of all that show; without an address it only takes them away.</summary>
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
