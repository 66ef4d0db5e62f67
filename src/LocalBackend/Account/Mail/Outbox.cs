using System.Globalization;
using System.Net;
using System.Text.RegularExpressions;
using LocalBackend.Core;

namespace LocalBackend.Account;

/// <summary>Stores mails as files instead of sending them. Only the owner may read the folder, because a mail's link opens an account.</summary>
internal sealed partial class Outbox(string folder, BackendClock clock)
{
    private IEnumerable<string> Files => Directory.Exists(folder) ? Directory.GetFiles(folder, "*.html").Order(StringComparer.Ordinal) : [];

    /// <param name="about">The player's name, by which whoever runs the backend finds the mail. The address belongs into no log.</param>
    public void Write(string about, string to, string subject, Html text, string link, MailFrame frame)
    {
        OwnersFolder.Create(folder);
        var path = Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{clock.Now:yyyy-MM-dd-HHmmss-fffff}-{Ids.New()[^6..]}.html"));
        File.WriteAllText(path, Html.Document(subject, Html.Of($"""
            <p>{frame.To} <b id="to">{to}</b></p>
            {text}
            <p><a class="button" href="{link}">{frame.GoOn}</a></p>
            <p>{frame.Unexpected}</p>
            """), frame.Language));
        Console.WriteLine($"A mail about {about} lies in {path}");
    }

    public IEnumerable<SentMail> NewestFirst => Files.Reverse().Select(Read);

    /// <summary>
    /// Deletes the mails whose links have ended. In the others, writes the server's present address into the link, since it may now listen on another port.
    /// </summary>
    /// <param name="serverAddress">The server's address.</param>
    /// <param name="works">Tells by a link's token whether the link still works.</param>
    public void Renew(string serverAddress, Func<string, bool> works)
    {
        foreach (var path in Files)
        {
            try
            {
                var mail = Read(path);
                if (mail.Link.Length > 0 && !works(mail.Token))
                    File.Delete(path);
                else if (ServerOfLink().Replace(mail.Markup, serverAddress) is var after && after != mail.Markup)
                    File.WriteAllText(path, after);
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine($"{path} could not be brought up to date: {problem.Message}");
            }
        }
    }

    /// <summary>Reads all mails, the latest at the end.</summary>
    public IReadOnlyList<SentMail> Read() => [.. Files.Select(Read)];

    private static SentMail Read(string path)
    {
        var markup = File.ReadAllText(path);
        var parts = Parts().Match(markup).Groups;
        return new SentMail(WebUtility.HtmlDecode(parts["to"].Value), WebUtility.HtmlDecode(parts["subject"].Value), parts["link"].Value, markup);
    }

    [GeneratedRegex("""(?<=href=")http://[^/"]+""")]
    private static partial Regex ServerOfLink();

    [GeneratedRegex("""<h1>(?<subject>[^<]*).*id="to">(?<to>[^<]*).*href="(?<link>[^"]*)""", RegexOptions.Singleline)]
    private static partial Regex Parts();
}
