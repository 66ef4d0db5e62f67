using LocalBackend.Net;

namespace LocalBackend.Shops;

/// <summary>Memberships come from codes here, so nobody has a subscription.</summary>
internal sealed class PaymentSubscriptions : IService
{
    public string Id => "paymentsubscriptions";

    public void Map(Routes routes) => routes.Get("/{**path}", Access.Player, _ => Reply.Empty());
}
