/*
 * Orders the offer named in the path for the signed-in player, whose ids are read from the session
 * when the request is constructed.
 */
using System.Globalization;
using Zephra.Account;

namespace Zephra.Shops;

public sealed class CreateOrderRequest : OrderRequest<CreateOrderResponse>
{
    public CreateOrderRequest(string offerId, int gender)
    {
        var session = DataModels.Get<UserSession>();
        SetPath("v2", "payment-offer", offerId);
        Add("GameId", GameConfig.Instance.EnvironmentConfig.GameId);
        Add("ProfileId", session.Profile?.Id);
        Add("ProfileName", session.Profile?.Name);
        Add("LoginId", session.Login?.Id);
        Add("ItemsGender", gender.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>
    /// A missing value is sent as an empty parameter, not left out.
    /// </summary>
    private void Add(string key, string? value) => Request.AddParameter(key, Uri.EscapeDataString(value ?? ""));
}
