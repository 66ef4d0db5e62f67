/*
 * Passes the id to UIUtility.TryCloseUiOnScene, but does nothing if the id is empty, as it is by
 * default.
 */
using Vyx2.UI;

namespace Vyx2.Quests;

/// <summary>Closes an open screen.</summary>
public sealed class CloseUiLoadable : ActionUnit
{
    private readonly ValueInput<string> id;

    public CloseUiLoadable() => id = AddValueInput("UILoadableId", "");

    protected override void Run()
    {
        if (id.Value.Length > 0)
            UIUtility.TryCloseUiOnScene(id.Value);
    }
}
