using Zephra.UI;

namespace Vyx2.UI;

public static class WaitForEndOfFrameAndUpdateText
{
    /// <summary>Sets a text at the end of the frame, after the layout has been updated, unless the element has been destroyed by then.</summary>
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
