/*
 * Compares the content folder with itself, with the C# sources and with the settings of the local
 * backend. Repository supplies paths, JSON and the string literals of the sources, and the regular
 * expressions at the end pick out which literals and calls are names of content. Mismatches are
 * gathered as messages and handed to Assert.None together, so one run can report many of them. The
 * runtime is started anew for each test, because xUnit creates an instance per test, and it is
 * what App.Resources loads through.
 */
using System.Text.RegularExpressions;
using ContentFormat;
using Engine;
using Engine.Audio;
using Engine.Drawing;
using LocalBackend;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vyx2.Rooms;

namespace EndToEnd.Content;

/// <summary>Everything that content or code names must be there, and everything that is there must load.</summary>
public sealed partial class ContentTests : IDisposable
{
    private readonly Runtime runtime = Repository.StartRuntime();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void Every_file_loads()
    {
        var problems = new List<string>();
        Check("templates", ".json", file => App.Resources.Load<Template>(file));
        Check("config", ".json", LoadSettings);
        Check("sounds", ".json", file => App.Resources.Load<AudioClip>(file));
        // No ending is given, so whatever lies in the folder has to load as a picture. The small
        // size is enough to show that a file can be read.
        Check("pictures", "", file => Texture.Load(Path.Combine(Repository.ContentFolder, file), longestSide: 16));
        Check("art", ".svg", file => Texture.Load(Path.Combine(Repository.ContentFolder, file), longestSide: 16));
        Check("scenes", ".json", LoadAsleep);
        Assert.None(problems);

        // What stands in a scene needs a running game to wake up in; in a template it is only read.
        static void LoadAsleep(string file)
        {
            // The objects of a scene are put as children under an otherwise empty root, which
            // gives them the form of a template. Reading Root then goes through them without
            // waking them.
            var objects = (JArray)JObject.Parse(File.ReadAllText(Path.Combine(Repository.ContentFolder, file)))["objects"]!;
            _ = Template.Parse(new JObject { ["children"] = objects }.ToString(), file).Root;
        }

        void Check(string folder, string ending, Action<string> load)
        {
            foreach (var file in Repository.ContentFiles(folder, ending))
            {
                // A file that fails becomes one line of the report, and the loop goes on with the
                // next file.
                try
                {
                    load(file);
                }
                catch (Exception problem)
                {
                    problems.Add($"{file}: {problem.Message}");
                }
            }
        }
    }

    /// <summary>A screen finds its parts by ids that stand in its code; the layouts that it names must have them.</summary>
    [Fact]
    public void Every_layout_has_the_parts_that_its_screen_asks_for()
    {
        // Keyed by file name without folder or ending, as code names layouts. A lookup returns all
        // files of the same name, and an empty sequence for a literal that names no layout.
        var layouts = Repository.ContentFiles("layouts", ".json").ToLookup(file => Path.GetFileNameWithoutExtension(file));
        // A source file counts as a screen if one of its literals is the name of a layout. Each of
        // its literals in the hyphenated GUID form must then be a value in at least one of those
        // layouts, whatever its case. If a file names layouts A and B, an id that stands only in B
        // passes.
        Assert.None(
            from screen in Repository.Code()
            let own = screen.Literals.SelectMany(name => layouts[name]).Distinct().ToList()
            where own.Count > 0
            let ids = own.SelectMany(IdsIn).ToHashSet(StringComparer.OrdinalIgnoreCase)
            from id in screen.Literals
            where Guid.TryParseExact(id, "D", out _) && !ids.Contains(id)
            select $"{screen.File} looks for {id}, which is not in {string.Join(" or ", own)}.");
    }

    /// <summary>In the game the prop would do nothing.</summary>
    [Fact]
    public void Every_screen_that_a_prop_opens_is_one_that_props_may_open() => Assert.None(
        from file in Repository.ContentFiles("props", ".svg")
        from named in ScreenOfProp().Matches(File.ReadAllText(Path.Combine(Repository.ContentFolder, file)))
        let screen = named.Groups[1].Value
        where RoomActionTypes.Find(RoomActionTypes.Kind.Screen, screen) is null
        select $"{file}: there is no {screen}, only {string.Join(", ", RoomActionTypes.All(RoomActionTypes.Kind.Screen).Select(type => type.Name))}.");

    /// <summary>The build looks at the keys in content.</summary>
    [Fact]
    public void Every_text_that_code_names_has_its_words()
    {
        // Texts on demand are read straight from their files, and the keys that TextSources reads
        // are added to them. Values do not matter here, only names.
        var texts = Repository.ContentFiles("texts/on-demand", "en_us.json").SelectMany(file => ((JObject)Repository.ReadJson(file)).Properties())
            .Select(text => text.Name).Concat(TextSources.Read(Repository.ContentFolder, "en_us").Keys).ToHashSet();
        Assert.None(
            from code in Repository.Code()
            from key in code.Literals
            where TextKey().IsMatch(key) && !texts.Contains(key)
            select $"{code.File}: {key} is in no English file below texts/.");
    }

    /// <summary>
    /// A language without the file counts as having no keys, so each English key of that file is
    /// reported. Keys that exist only in the translation are not looked at.
    /// </summary>
    [Theory]
    [InlineData("de_de")]
    [InlineData("da_dk")]
    public void Every_English_text_is_translated(string language) => Assert.None(
        from file in Repository.ContentFiles("texts", "en_us.json")
        let translated = file.Replace("en_us", language, StringComparison.Ordinal)
        let keys = File.Exists(Path.Combine(Repository.ContentFolder, translated)) ? KeysIn(translated).Select(key => key.Name).ToHashSet() : []
        from key in KeysIn(file)
        where !keys.Contains(key.Name)
        select $"content/{file}({((IJsonLineInfo)key).LineNumber}): {translated} has no {key.Name}.");

    /// <summary>An event without a line in the settings stays silent, also where a sound has its name.</summary>
    [Fact]
    public void Every_sound_that_code_plays_is_there()
    {
        // The select path takes the event names from all mapping files together, so the check for
        // duplicates below also finds an event that two files map.
        var events = Repository.ContentFiles("config/Assets/AudioMapping", ".json")
            .SelectMany(file => Repository.ReadJson(file).SelectTokens("fields.AudioMappings[*].EventName"))
            .Select(name => (string)name!).ToList();
        Assert.Distinct(events);

        // Constants are found by their bare name across all sources. If two classes have a
        // constant of the same name, both values are checked; a name that is no text constant,
        // such as a variable, yields nothing and is passed over.
        var constants = Repository.Code().SelectMany(code => TextConstant().Matches(code.Source)).ToLookup(constant => constant.Groups[1].Value, constant => constant.Groups[2].Value);
        // In a file of sound constants each literal counts as an event name. Elsewhere only the
        // first argument of a call to the mapping controller does, taken directly if it is a
        // literal and through the constants otherwise.
        Assert.None(
            from code in Repository.Code()
            from name in code.File.EndsWith("SoundConstants.cs", StringComparison.Ordinal)
                ? code.Literals
                : SoundEvent().Matches(code.Source).SelectMany(call => call.Groups["name"] is { Success: true } text ? [text.Value] : constants[call.Groups["constant"].Value])
            where !events.Contains(name)
            select $"{code.File}: no file in config/Assets/AudioMapping has a line for {name}.");

        // These calls name a sound directly and not an event, so they are compared with the sound
        // files, without folder and ending.
        var sounds = Repository.ContentFiles("sounds").Select(file => Path.GetFileNameWithoutExtension(file)).ToHashSet();
        Assert.None(
            from code in Repository.Code()
            from call in Sound().Matches(code.Source)
            where !sounds.Contains(call.Groups[1].Value)
            select $"{code.File}: there is no sound {call.Groups[1].Value}.");
    }

    /// <summary>The build looks at the paths in content.</summary>
    [Fact]
    public void Every_asset_that_code_names_is_there()
    {
        var files = Repository.ContentFiles().Concat(Repository.GeneratedFiles()).ToList();
        // The top folders, each with its slash. A literal counts as a path only if it starts with
        // one of them, which keeps texts such as "and/or" out of the check.
        var folders = files.Where(file => file.Contains('/')).Select(file => file[..(file.IndexOf('/') + 1)]).ToHashSet(StringComparer.OrdinalIgnoreCase);
        // Code may name a file with or without its ending, or just a folder. From "props/a/b.json"
        // come "props/a/b.json", "props/a/b", "props" and "props/a". Each file also counts under
        // the name that Wings.Without gives it.
        var paths = files.Union(files.Select(Wings.Without)).SelectMany(file => (string[])[file, WithoutEnding(file), .. FoldersOf(file)]).ToHashSet(StringComparer.OrdinalIgnoreCase);
        Assert.None(
            from code in Repository.Code()
            from path in code.Literals
            where AssetPath().IsMatch(path) && folders.Contains(path[..(path.IndexOf('/') + 1)]) && !paths.Contains(path)
            select $"{code.File}: there is no {path}.");
    }

    [Fact]
    public void The_settings_of_the_game_fit_the_local_backend()
    {
        // The filter picks the production environment by its id, wherever it stands in the array.
        // It is compared with a BackendSettings on which nothing has been set, so a changed
        // default there needs the same change in GameConfig.json.
        var environment = Repository.ReadJson("config/Core/GameConfig.json").SelectToken("fields.environment.environmentElements[?(@.EnvironmentId == 'BUILD_PRODUCTION')]")!;
        var backend = new BackendSettings();

        Assert.Equal(backend.GameId, (string?)environment["GameId"]);
        Assert.Equal((backend.ClientId, backend.ClientSecret), ((string?)environment["ClientId"], (string?)environment["ClientSecret"]));
        Assert.Equal(backend.UgcSalt, (string?)environment["UGCSalt"]);
        Assert.Equal(backend.UserCreationSalt, (string?)environment["UserCreationSalt"]);
    }

    /// <summary>A file without a type is plain JSON.</summary>
    private static void LoadSettings(string file)
    {
        // ReadJson has already shown that the file is valid JSON; only an object with a type is
        // also loaded as a ConfigAsset.
        if (Repository.ReadJson(file) is JObject settings && settings.ContainsKey("type"))
            App.Resources.Load<ConfigAsset>(file);
    }

    /// <summary>
    /// Goes through nested objects too, but counts only members that hold a string, so an object
    /// that merely groups texts is no key.
    /// </summary>
    private static IEnumerable<JProperty> KeysIn(string texts) =>
        ((JContainer)Repository.ReadJson(texts)).Descendants().OfType<JProperty>().Where(text => text.Value.Type == JTokenType.String);

    /// <summary>
    /// Returns all plain values of the layout, not just ids. That is enough, since the caller only
    /// asks whether a certain GUID is among them.
    /// </summary>
    private static IEnumerable<string> IdsIn(string layout) =>
        Repository.ReadJson(layout) is JContainer root ? root.Descendants().OfType<JValue>().Select(value => value.ToString()) : [];

    /// <summary>
    /// Cuts the path before each slash, which gives all folders above the file from the outermost
    /// inwards.
    /// </summary>
    private static IEnumerable<string> FoldersOf(string file) => file.Index().Where(letter => letter.Item == '/').Select(letter => file[..letter.Index]);

    /// <summary>
    /// Removes only the last ending: "a/b.x.json" becomes "a/b.x". A path without an ending stays
    /// as it is.
    /// </summary>
    private static string WithoutEnding(string file) => file[..^Path.GetExtension(file).Length];

    /// <summary>
    /// The whole literal must match. Braces are allowed, so VYX2_A_{0} is looked up as it stands,
    /// while lower-case letters, as in VYX2_{name}, rule a literal out.
    /// </summary>
    [GeneratedRegex(@"^(ZEP|VYX2|VYXMOBILE)_[A-Z0-9_{}]+$")]
    private static partial Regex TextKey();

    /// <summary>
    /// Fills either "name" with a quoted first argument or "constant" with the last part of a
    /// dotted one: Sounds.Ui.CLICK gives CLICK.
    /// </summary>
    [GeneratedRegex(@"AudioMappingController\.Instance\.\w+\((?:""(?<name>[^""]+)""|(?:\w+\.)*(?<constant>\w+))")]
    private static partial Regex SoundEvent();

    [GeneratedRegex(@"AudioManager\??\.Play\w+\(""([^""]+)""")]
    private static partial Regex Sound();

    [GeneratedRegex(@"const string (\w+) = ""([^""]+)""")]
    private static partial Regex TextConstant();

    /// <summary>
    /// Needs at least one slash and permits spaces only after the first one. An interpolated path
    /// does not match because of its braces, and so is not checked.
    /// </summary>
    [GeneratedRegex(@"^[A-Za-z][\w-]*(/[\w -]+)+(\.\w+)*$")]
    private static partial Regex AssetPath();

    /// <summary>
    /// A value with a dollar sign in it does not match, so it is not looked up as a screen.
    /// </summary>
    [GeneratedRegex("""
        "LoadableType":\s*"([^"$]+)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex ScreenOfProp();
}
