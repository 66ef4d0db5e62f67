namespace Vyx2.Quests;

/// <summary>Closes all views except persistent ones.</summary>
public sealed class CloseAllViews() : ActionUnit("inputTrigger", "outputTrigger")
{
    protected override void Run() => Managers.ViewManager.CloseAll(force: false);
}
