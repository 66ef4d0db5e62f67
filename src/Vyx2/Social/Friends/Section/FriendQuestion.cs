using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Asks the player whether he is sure of something that changes a friendship.</summary>
internal static class FriendQuestion
{
    /// <param name="headerKey">The text above.</param>
    /// <param name="bodyKey">The question, with a place for the friend's name.</param>
    /// <param name="friend">Whom it is about.</param>
    /// <param name="ct">Takes the question away.</param>
    /// <param name="yesKey">The button that goes on.</param>
    /// <param name="noKey">The button that changes nothing.</param>
    public static async Task<bool> Ask(string headerKey, string bodyKey, Profile friend, CancellationToken ct, string yesKey = "OK", string noKey = "CANCEL")
    {
        var isSure = false;
        var popup = (GenericPopupViewModelConstructed)GenericPopupBuilder.Create()
            .WithHeader(headerKey)
            .WithBody(bodyKey, [friend.Name])
            .WithAcceptButton(yesKey, _ => isSure = true)
            .WithDeclineButton(noKey)
            .Build();
        try
        {
            await popup.Open(nameof(UIConfig.FixedLayers.Front), PersistentState.NOT_PERSISTANT, ct);
            await App.Loop.Until(() => popup.IsClosed, ct);
            return isSure;
        }
        finally
        {
            popup.Close();
        }
    }
}
