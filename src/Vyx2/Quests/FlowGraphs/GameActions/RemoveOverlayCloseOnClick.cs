namespace Vyx2.Quests;

/// <summary>Keeps a screen open when the player clicks outside it.</summary>
public sealed class RemoveOverlayCloseOnClick : ActionUnit
{
    private readonly ValueInput<string> loadableId;

    public RemoveOverlayCloseOnClick()
        : base("inputTrigger", "outputTrigger") => loadableId = AddValueInput("LoadableId", "");

    protected override void Run() => Managers.UIManager.GetFirstInstanceOf(loadableId.Value)?.OverlaySettings?.CloseOnClick = false;
}
