using Engine;
using Gallery.Offline;
using Vyx2;
using Zephra.Core;
using Zephra.UI;

namespace EndToEnd.Content;

/// <summary>Every layout opens, and nothing in it is misspelt: neither kinds of elements nor styles, pictures and values.</summary>
public sealed class LayoutTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { ContentFolder = Repository.ContentFolder }.WithGameNames());

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Every_layout_opens_without_a_complaint()
    {
        var complaints = new Complaints();
        Log.Handler = complaints;
        OfflineFramework.Start();
        var names = Repository.ContentFiles("layouts", ".json").Select(file => Path.GetFileNameWithoutExtension(file)).ToList();
        names.Remove("ui_resource_id_map");

        foreach (var name in names.Concat(UIResourceIdMap.GetAll()))
        {
            complaints.About = name;
            var screen = Managers.UIManager.OpenByResourceId<UILoadable>(null, name, "Front");
            runtime.Loop.Step(0.02);
            if (!screen.IsLoaded())
                complaints.Write(LogLevel.Error, "It does not load.", null);
            screen.Close();
            runtime.Loop.Step(0.02);
        }

        Assert.True(complaints.All.Count == 0, string.Join('\n', complaints.All));
    }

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
