/*
 * Looks up the template by its id and calls Minimize on its IMinimize component.
 */
namespace Vyx2.Quests;

/// <summary>Minimises the object that has this <see cref="TemplateGUID"/>.</summary>
public sealed class MinimizeTemplateUi : ActionUnit
{
    private readonly ValueInput<string> id;

    public MinimizeTemplateUi() => id = AddValueInput("UILoadableId", "");

    protected override void Run()
    {
        // The default id is empty and ends here without an error.
        if (id.Value.Length == 0)
            return;

        // An unknown id gives null here and so reaches the same error as a missing component.
        if (ShieldManager.Instance.GetTemplateFromList(id.Value)?.Get<IMinimize>() is { } target)
            target.Minimize();
        else
            Report.Error("Could not minimize, because component doesn't have anything that extends IMinimize");
    }
}
