/*
 * Checks how PreCheckTextHandler treats an input field while its text is judged by the server. The
 * constructor prepares the services, a signed-in session and the field; each case then queues an
 * answer, runs the check to its end and reads the state of the field.
 */
using Engine.Text;
using Engine.UI;
using Vyx2.Creations;
using Zephra.Account;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Tests.Net;

namespace Vyx2.Tests;

public sealed class PreCheckTextTests : IDisposable
{
    private const string Clean = """{ "filteredParts": [], "hasFilteredParts": false, "filteredText": "" }""";
    /// <summary>
    /// The end is inclusive: in "you bad one" the word covers the characters 4 to 6.
    /// </summary>
    private const string Filtered = """{ "filteredParts": [{ "start": 4, "end": 6, "match": "bad" }], "hasFilteredParts": true, "filteredText": "you ### one" }""";

    private readonly TemporaryContent content = new();
    private readonly FakeServers servers = FakeServers.Install();
    private readonly InputField field;

    public PreCheckTextTests()
    {
        content.Write("styles/ZephraCoreStyles/text_warning.json", """{ "type": "TextStyle" }""");
        _ = new EventBus();
        Services.Instance.Add(new UgcService());
        RecordingLog.Install();
        Environments.Install();
        Environments.Discover("edgeugc");
        // The token does not run out, so its age cannot stand in the way of the request.
        DataModels.Get<UserSession>().Token = new TokenInfo { AccessToken = "access", RefreshToken = "refresh", ExpiresAt = DateTime.MaxValue };
        var box = new SceneObject("field", rect: true);
        field = box.AddComponent<InputField>();
        field.Display = new SceneObject("text", box.Transform, rect: true).AddComponent<TextGraphic>();
    }

    public void Dispose() => content.Dispose();

    /// <summary>
    /// An accepted text stays locked, while a rejected one is opened for editing again. A failed
    /// request also counts as rejected but leaves the text as typed.
    /// </summary>
    [Theory]
    [InlineData("  ", null, false, true, "  ")]
    [InlineData("you good one", Clean, false, true, "you good one")]
    [InlineData("you bad one", Filtered, true, false, "you ### one")]
    [InlineData("you good one", "no answer", true, false, "you good one")]
    public void A_text_is_locked_only_while_it_is_on_its_way(string text, string? policy, bool isRejected, bool staysLocked, string shown)
    {
        field.Text = text;
        if (policy == "no answer")
            servers.Answer(404);
        else if (policy is not null)
            servers.Answer(200, $$"""{ "data": { "preCheckText": { "originalText": "{{text}}", "policy": 2, "restrictedPolicy": {{policy}}, "unrestrictedPolicy": {{Clean}} } } }""");

        var check = PreCheckTextHandler.TestForFiltering(field, CancellationToken.None);

        Assert.Equal(isRejected, Script.Finish(check));
        Assert.Equal((staysLocked, !staysLocked, shown, 1f), (field.IsReadOnly, field.IsInteractable, field.Text, field.Display!.Color.A));
        // Blank text is accepted without a request.
        Assert.Equal(policy is null ? 0 : 1, servers.Sent.Count);
    }
}
