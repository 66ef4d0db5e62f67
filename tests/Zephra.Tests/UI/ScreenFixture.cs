using Zephra.UI;

namespace Zephra.Tests.UI;

/// <summary>A program whose managers are ready, with layouts that a test writes.</summary>
public abstract class ScreenFixture : IDisposable
{
    private readonly TemporaryContent content = new();

    protected ScreenFixture()
    {
        content.Write("config/GameConfig.json", """{ "type": "GameConfig" }""");
        Managers.Initialize();

        // What the managers keep for good tells nothing of a screen.
        Assets.InUse.Clear();
        _ = new EventBus();
    }

    internal RecordingLog Reported { get; } = RecordingLog.Install();

    internal AssetsInMemory Assets { get; } = AssetsInMemory.Install();

    public void Dispose() => content.Dispose();

    protected void Write(string key, string json) => Assets.Assets[key] = new TextAsset(json, key);

    protected void AddTemplate(string key, string json) => Assets.Assets[key] = Template.Parse(json, key).Root;

    /// <summary>Adds a file beside the program, such as a style.</summary>
    protected void WriteContent(string path, string json) => content.Write(path, json);

    protected static UILoadable Open(string resourceId, string id = "") =>
        Managers.UIManager.OpenByResourceId<UILoadable>(id, resourceId, "Front");
}

/// <summary>An element that remembers the values of its own key, in the order in which they came.</summary>
[UIBaseSetup(Element = "probe", Owner = "Tests")]
public sealed class Probe : UIBase
{
    public static readonly List<string> Log = [];

    public string Text { get; set; } = "";

    public override string GetTypeName() => "probe";

    public override void Generate() => Log.Add("made " + Name);

    protected override void OnSetPropertiesFromData(Dictionary<string, object?> data)
    {
        Text = data.GetString("text", Text) ?? throw new FormatException("The text is no text.");
        Log.Add($"set {Name} {Text}");
    }

    protected override void OnToData(Dictionary<string, object?> data) => data.Add("text", Text);
}
