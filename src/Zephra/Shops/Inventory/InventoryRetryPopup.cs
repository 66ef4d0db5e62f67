using Zephra.UI;

namespace Zephra.Shops;

internal static class InventoryRetryPopup
{
    /// <summary>Tells the player that something went wrong, and ends when he asks for another attempt.</summary>
    public static async Task Ask(CancellationToken ct)
    {
        var retry = new TaskCompletionSource();
        var popup = GenericPopupBuilder.Create()
            .WithHeader("VYX2_SOMETHINGWENTWRONG")
            .WithBody("Code: 4422")
            .WithAcceptButton("VYXMOBILE_INAPP_RETRY", _ => retry.TrySetResult())
            .Build();
        await popup.Open(nameof(UIConfig.FixedLayers.Critical), PersistentState.PERSISTANT, ct);
        using var abandoned = ct.Register(popup.Close);
        while (!retry.Task.IsCompleted)
            await App.Loop.NextFrame(ct);
    }
}
