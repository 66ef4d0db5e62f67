/*
 * Gives the tests of accounts a town of their own and the steps that they share. xUnit makes a new
 * instance for each test, so no test sees the mails or players of another, and Dispose ends the
 * town afterwards. Players act in the game's window, while Read and ConfirmMail go to the
 * backend's pages as a browser would.
 */
using System.Net;
using LocalBackend;
using Zephra.Account;
using Zephra.Core;

namespace Plays.Account;

/// <param name="options">Those of the backend.</param>
public abstract class AccountPlays(LocalBackendOptions? options = null) : IDisposable
{
    protected Town Town { get; } = new(options);

    public void Dispose()
    {
        Town.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static Player OpensOptions(Player player) => player.Does(() =>
    {
        // Published inside the program, so no button has to be found first.
        EventBus.Instance.Publish(new GameOptionsOpenEvent());
        return Task.CompletedTask;
    });

    protected static Player OpensAccount(Player player) => OpensOptions(player).Clicks("My account");

    /// <summary>Keeps a picture of each shape of the window.</summary>
    protected static Player Shows(Player player, string picture) =>
        player.ResizesTheWindow(540, 960).Shows(picture + "-high").ResizesTheWindow(1280, 720).Shows(picture);

    protected static string Read(string page)
    {
        using var browser = new HttpClient();
        return browser.GetStringAsync(page).GetAwaiter().GetResult();
    }

    /// <summary>Sends the form on the page of the latest mail.</summary>
    protected HttpStatusCode ConfirmMail(string to, string password = "", string answer = "yes")
    {
        // Only the latest mail counts, so confirm before the next one is sent.
        var mail = Town.Backend.Mails[^1];
        Assert.Equal(to, mail.To);
        using var browser = new HttpClient();
        using var request = new HttpRequestMessage(HttpMethod.Post, mail.Link);
        request.Content = new FormUrlEncodedContent([new("password", password), new("repeated", password), new("answer", answer)]);
        return browser.Send(request).StatusCode;
    }
}
