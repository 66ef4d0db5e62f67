namespace Plays;

/// <summary>A page of the backend, at the address to which it has led the browser.</summary>
public sealed record WebPage(Uri Address, string Text)
{
    public static WebPage Load(HttpRequestMessage request)
    {
        using var browser = new HttpClient();
        using var answer = browser.Send(request);
        return new WebPage(answer.RequestMessage!.RequestUri!, new StreamReader(answer.Content.ReadAsStream()).ReadToEnd());
    }

    public WebPage Says(string words)
    {
        Assert.Contains(words, Text);
        return this;
    }

    /// <summary>Presses the button "confirm" or "cancel".</summary>
    public WebPage Answer(string answer) =>
        Load(new HttpRequestMessage(HttpMethod.Post, Address) { Content = new FormUrlEncodedContent([new("answer", answer)]) });
}
