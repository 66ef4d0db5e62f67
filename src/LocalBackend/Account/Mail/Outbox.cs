using System.Globalization;
using System.Net;
using System.Text.RegularExpressions;

namespace LocalBackend.Account;

/// <summary>Stores mails as files instead of sending them. Only the owner may read the folder, because a mail's link opens an account.</summary>
internal sealed partial class Outbox(string folder, BackendClock clock)
{
    private IEnumerable<string> Files => Directory.Exists(folder) ? Directory.GetFiles(folder, "*.html").Order(StringComparer.Ordinal) : [];

    public void Write(string to, string subject, Html text, string link, MailFrame frame)
    {
        if (OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder);
        else
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);

        var path = Path.Combine(folder, string.Create(CultureInfo.InvariantCulture, $"{clock.Now:yyyy-MM-dd-HHmmss-fffff}-{Ids.New()[^6..]}.html"));
        File.WriteAllText(path, Html.Document(subject, Html.Of($"""
            <p>{frame.To} <b id="to">{to}</b></p>
            {text}
            <p><a class="button" href="{link}">{frame.GoOn}</a></p>
            <p>{frame.Unexpected}</p>
            """), frame.Language));
        Console.WriteLine($"A mail to {to} lies in {path}");
    }

    public IEnumerable<SentMail> NewestFirst => Files.Reverse().Select(Read);

    /// <summary>Writes the server's present address into the links of older mails, since it may now listen on another port.</summary>
    public void Readdress(string serverAddress)
    {
        foreach (var path in Files)
        {
            try
            {
                var before = File.ReadAllText(path);
                if (ServerOfLink().Replace(before, serverAddress) is var after && after != before)
                    File.WriteAllText(path, after);
            }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                Console.Error.WriteLine($"The link in {path} could not be brought up to date: {problem.Message}");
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
