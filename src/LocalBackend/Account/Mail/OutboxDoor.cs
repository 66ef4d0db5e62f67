using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>Lets the game that this backend runs for open the latest mail in the browser of this machine. The mail itself, whose link opens an account, never goes over the wire.</summary>
internal sealed class OutboxDoor(Backend backend) : IService
{
    public string Id => "outbox";

    public void Map(Routes routes) => routes.Post("", Access.Anyone, Open);

    private Reply Open(Call call)
    {
        // Only browsers name an origin: a page of the web has no business here.
        if (call.Header("Origin") is not null)
            throw new Refusal(403, "notFromAPage");

        backend.Allowances.Demand(call, "", Deed.OpenMail);
        return backend.Outbox.OpenLatest() ? Reply.Empty() : throw Refusal.NotFound("noMail");
    }
}
