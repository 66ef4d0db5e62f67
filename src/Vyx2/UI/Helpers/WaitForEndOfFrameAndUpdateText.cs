using Zephra.UI;

namespace Vyx2.UI;

public static class WaitForEndOfFrameAndUpdateText
{
    /// <summary>Shows a text when the frame's layout is done; an element that has gone by then needs none.</summary>
    public static async Task Execute(TextUI textfield, string text)
    {
        try
        {
            await App.Loop.EndOfFrame(textfield.Lifetime);
            textfield.SetText(text);
        }
        catch (OperationCanceledException)
        {
        }
    }
}
