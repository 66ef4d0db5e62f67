using Engine.UI;

namespace Vyx2.UI;

/// <summary>Remembers what was hung on which button, so that exactly that can be taken off again.</summary>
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
