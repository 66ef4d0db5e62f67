/*
 * Opens the layouts and templates in an offline framework and looks at what is logged, read and
 * drawn. The first test opens layouts one by one and gathers log messages in Complaints, the
 * second compares the member names in layouts with the literals of the code, and the third lets
 * Eye search the screen for flaws at two window sizes. Those that open something put it on the
 * "Front" layer and remove it before the next, so that a finding belongs to the name it is
 * reported under.
 */
using Engine;
using Gallery.Offline;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vyx2;
using Zephra.Core;
using Zephra.UI;

namespace EndToEnd.Content;

/// <summary>Every layout opens, and nothing in it is misspelt: neither kinds of elements nor styles, pictures and values.</summary>
public sealed class LayoutTests : IDisposable
{
    private readonly Runtime runtime = Repository.StartRuntime();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Every_layout_opens_without_a_complaint()
    {
        var complaints = new Complaints();
        // Set before the framework starts, so that complaints from the start are kept too, under
        // the name "start".
        Log.Handler = complaints;
        OfflineFramework.Start();
        var names = Repository.ContentFiles("layouts", ".json").Select(file => Path.GetFileNameWithoutExtension(file)).ToList();
        // This file lies among the layouts but is not opened as one.
        names.Remove("ui_resource_id_map");

        // Opens each layout by its file name and then also by the ids that the map knows.
        foreach (var name in names.Concat(UIResourceIdMap.GetAll()))
        {
            complaints.About = name;
            var screen = Managers.UIManager.OpenByResourceId<UILoadable>(null, name, "Front");
            runtime.Loop.Step(0.02);
            if (!screen.IsLoaded())
                complaints.Write(LogLevel.Error, "It does not load.", null);
            screen.Close();
            // One more frame before the name changes, so that a message caused by closing still
            // goes to this layout.
            runtime.Loop.Step(0.02);
        }

        Assert.None(complaints.All);
    }

    [Fact]
    public void Every_entry_of_a_layout_is_read_somewhere()
    {
        // Literals of all source files in one set: an entry passes as soon as its name stands in
        // quotation marks anywhere in the code, not necessarily in the screen of that layout.
        var names = Repository.Code().SelectMany(file => file.Literals).ToHashSet();
        Assert.None(
            from file in Repository.ContentFiles("layouts", ".json")
            where !file.EndsWith("ui_resource_id_map.json", StringComparison.Ordinal)
            from entry in ((JContainer)Repository.ReadJson(file)).Descendants().OfType<JProperty>()
            where !names.Contains(entry.Name)
            select $"content/{file}:{((IJsonLineInfo)entry).LineNumber}: nobody reads \"{entry.Name}\".");
    }

    [Theory]
    [InlineData("en_us")]
    [InlineData("de_de")]
    [InlineData("da_dk")]
    public void No_text_is_cut_off_and_no_button_lies_outside_the_window(string language)
    {
        Log.Handler = new Complaints();
        OfflineFramework.Start();
        Managers.LocalizationManager.LoadLanguage(language);
        var flaws = new List<string>();
        // One wide and one tall window, since a text that fits in one can be cut off in the other.
        foreach (var (width, height) in ((int, int)[])[(1280, 720), (540, 960)])
        {
            App.Screen.Resize(width, height);
            foreach (var name in Repository.ContentFiles("layouts", ".json").Select(Path.GetFileNameWithoutExtension).Where(name => name != "ui_resource_id_map"))
            {
                var screen = Managers.UIManager.OpenByResourceId<UILoadable>(null, name!, "Front");
                Inspect(name!);
                screen.Close();
            }

            foreach (var file in Repository.ContentFiles("templates", ".json"))
            {
                // Only a template with a RectTransform at its root can be laid out on a layer of
                // the user interface; others are passed over.
                if (App.Resources.Load<Template>(file) is not { Root.Transform: RectTransform } template)
                    continue;

                var shown = template.Instantiate(Managers.UIManager.GetLayer("Front"));
                Inspect(file);
                shown.Destroy();
            }
        }

        // The page of all widgets shows how a text is cut.
        flaws.RemoveAll(flaw => flaw.EndsWith("Widgets/text_cut", StringComparison.Ordinal));
        Assert.None(flaws);

        // Looks at whatever is on the screen, so the caller must have opened just the one thing
        // and must remove it afterwards. Eight steps of 0.2 let 1.6 seconds pass.
        void Inspect(string name)
        {
            // What opens with a movement has come to rest by then.
            for (var frame = 0; frame < 8; frame++)
                runtime.Loop.Step(0.2);
            flaws.AddRange(Eye.Flaws().Select(flaw => $"{name} at {App.Screen.Width} x {App.Screen.Height}: {flaw}"));
        }
    }

    /// <summary>
    /// Keeps each message above or beside Info, with the name that About had when it was written.
    /// </summary>
    private sealed class Complaints : ILogHandler
    {
        public string About { get; set; } = "start";

        public List<string> All { get; } = [];

        public void Write(LogLevel level, string message, Exception? exception)
        {
            if (level != LogLevel.Info)
                All.Add($"{About}: {message}");
        }
    }
}
