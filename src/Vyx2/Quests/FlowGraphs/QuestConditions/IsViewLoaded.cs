using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Whether a view is open whose name holds the given one.</summary>
public sealed class IsViewLoaded : Unit
{
    public IsViewLoaded()
    {
        var name = AddValueInput<string?>("view template name", null);
        AddValueOutput("result", () => name.Value is { } wanted && App.Scenes.FindAll<View>().Any(view => view.Name.Contains(wanted, StringComparison.Ordinal)));
    }
}
