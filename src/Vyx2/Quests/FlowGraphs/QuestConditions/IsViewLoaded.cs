using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Checks whether a view is open whose name contains the given text.</summary>
public sealed class IsViewLoaded : Unit
{
    public IsViewLoaded()
    {
        var name = AddValueInput<string?>("view template name", null);
        AddValueOutput("result", () => name.Value is { } wanted && App.Scenes.FindAll<View>().Any(view => view.Name.Contains(wanted, StringComparison.Ordinal)));
    }
}
