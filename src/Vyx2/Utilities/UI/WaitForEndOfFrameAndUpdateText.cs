using Zephra.UI;

namespace Vyx2.Utilities;

public static class WaitForEndOfFrameAndUpdateText
{
    /// <summary>Shows a text when the frame's layout is done; an element that has gone by then needs none.</summary>
    public static async Task Execute(UIBase textfield, string text)
    {
        try
        {
            await App.Loop.EndOfFrame(textfield.Lifetime);
            UIUtility.ShowText(textfield, text);
        }
        catch (OperationCanceledException)
        {
        }
    }
}
