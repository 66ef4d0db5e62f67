using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>
/// Tells games that the mails of this backend lie with the person who runs it. Its entry in the discovery document leads to the help page that says so.
/// </summary>
internal sealed class MailsWithHost : IService
{
    public string Id => "mailswithhost";

    public string Endpoint(string serverAddress) => $"{serverAddress}/hc/en-us/articles/{HelpTexts.PasswordArticle}";

    public void Map(Routes routes)
    {
        // The help centre answers.
    }
}
