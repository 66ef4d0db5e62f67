namespace Vyx2.Quests;

/// <summary>Closes all views that do not stay for good.</summary>
public sealed class CloseAllViews() : ActionUnit("inputTrigger", "outputTrigger")
{
    protected override void Run() => Managers.ViewManager.CloseAll(force: false);
}
