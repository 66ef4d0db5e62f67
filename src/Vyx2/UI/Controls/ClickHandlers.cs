using Engine.UI;

namespace Vyx2.UI;

/// <summary>Remembers the click handlers that it has added to buttons, so that it can remove exactly those.</summary>
public sealed class ClickHandlers
{
    private readonly List<(Button Button, Action Handler)> added = [];

    public void Add(Button button, Action onClick) => added.Add((button.Setup(onClick), onClick));

    public void Add(Button button, Action onClick, bool isShown) => added.Add((button.Setup(onClick, isShown), onClick));

    public void Clear()
    {
        foreach (var (button, handler) in added)
            button.TearDown(handler);
        added.Clear();
    }
}
