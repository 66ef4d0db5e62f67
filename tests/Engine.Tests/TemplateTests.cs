/*
 * Writes JSON templates, scenes and config files into temporary content, loads them through the
 * engine and checks the objects that come out. Marker is the component most of these files use:
 * its properties cover the kinds of values a file can hold, and its OnCreated reports to the
 * static list Calls, from which tests read when and in which order objects wake up. Other tests
 * cover the messages for damaged files, the first type lookup from several threads, and FieldJson,
 * which works on plain objects without any content.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.Loader;
using Engine.Drawing;

namespace Engine.Tests;

public sealed class TemplateTests : IDisposable
{
    /// <summary>
    /// Static because the engine creates the markers itself and the test has no chance to hand them
    /// a list. The constructor empties it, since xUnit makes a new instance of the class for each
    /// test.
    /// </summary>
    private static readonly List<string> Calls = [];
    private readonly TemporaryContent content = new();

    public TemplateTests()
    {
        Calls.Clear();
        // The file leaves out "size", so a loaded palette keeps the 4 of its initialiser.
        content.Write("config/colours.json", """{ "type": "Palette", "fields": { "accent": "#FF8000", "steps": [1, 2] } }""");
        content.Write("templates/badge.json", """
            {
              "name": "Badge", "rect": "top 0 -24 320 48",
              "components": ["Canvas", { "type": "Marker", "fields": { "label": "new", "target": "#text" } }],
              "children": [{ "name": "Text", "id": "text", "components": [{ "type": "Marker", "fields": { "label": "inner" } }] }]
            }
            """);
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_copy_refers_to_its_own_parts_and_shares_the_assets()
    {
        content.Write("templates/row.json", """
            {
              "name": "Row", "tag": "row", "layer": "UI", "rect": "stretch 4",
              "components": [{
                "type": "Marker",
                "fields": {
                  "label": "row", "offset": [1, 2], "tint": "#00FF0080", "order": "Second", "parts": ["#icon", "#/Panel/Icon"],
                  "palette": "config/colours", "detail": { "price": 7 }, "margins": { "top": 3 }, "badge": "templates/badge"
                }
              }],
              "children": [{
                "name": "Panel", "active": false, "rect": "center 20 10",
                "children": [{ "name": "Icon", "components": [{ "type": "Marker", "id": "icon" }] }]
              }]
            }
            """);
        var parent = new SceneObject("list", rect: true).Transform;
        var template = content.Runtime.Resources.Load<Marker>("templates/row");
        // Loading builds the template without waking its components; OnCreated runs only for
        // copies.
        Assert.Empty(Calls);

        var first = template.Instantiate(parent);
        // The label is already in the message, so fields are filled before OnCreated runs. The
        // icon's marker has no label and therefore reports nothing.
        Assert.Equal(["Row created with row"], Calls);
        Assert.Equal(("Row", "row", LayerTable.UI, parent), (first.Name, first.SceneObject.Tag, first.SceneObject.Layer, first.Transform.Parent));
        // "stretch 4" takes 4 from each side: 100 - 2 * 4 = 92.
        Assert.Equal(new Vector2(92f), first.RectTransform.Size);
        Assert.Equal((new Vector2(1f, 2f), new Color(0f, 1f, 0f, 128 / 255f), Order.Second), (first.Offset, first.Tint, first.Order));
        // "#icon" finds the marker by its id and "#/Panel/Icon" by the path from the root. Both
        // must lead into this copy, even though the panel is inactive.
        Assert.Same(first.Transform.Find("Panel/Icon")!.Get<Marker>(), first.Parts[0]);
        Assert.Same(first.Parts[0], first.Parts[1]);
        // The file names only "top", so Left keeps the 1 from the property's initialiser.
        Assert.Equal(new Margins(1f, 3f), first.Margins);
        // One cached asset answers with or without the extension and in either case of letters.
        Assert.Same(content.Runtime.Resources.Load<Palette>("config/colours.json"), first.Palette);
        Assert.Same(content.Runtime.Resources.Load<Palette>("Config/colours"), first.Palette);
        Assert.Equal([1, 2], first.Palette!.Steps);
        Assert.Equal((4, true), (first.Palette.Size, first.Palette.IsLoaded));
        // A reference to a template yields its root itself, not a copy of it.
        Assert.Same(content.Runtime.Resources.Load<Template>("templates/badge").Root, first.Badge);

        first.Label = "changed";
        first.Detail.Price = 8;
        first.Clicked += () => { };
        first.RectTransform.AnchoredPosition = new Vector2(5f);
        var second = first.Instantiate(parent);
        // Changed only after copying: the 8 in the second marker shows that Detail was copied and
        // is not shared. Listeners stay behind with the first marker.
        first.Detail.Price = 9;
        Assert.Equal(("changed", 8, false), (second.Label, second.Detail.Price, second.HasListeners));
        Assert.Equal(first.RectTransform.AnchoredPosition, second.RectTransform.AnchoredPosition);
        // References to parts inside the copied tree are turned to the matching parts of the new
        // tree.
        Assert.Same(second.Transform.Find("Panel/Icon")!.Get<Marker>(), second.Parts[0]);

        var placed = first.SceneObject.Instantiate(new Vector3(3f, 4f, 5f), Quaternion.Identity);
        // Without a parent argument the copy stands at the top, although the object it was copied
        // from has a parent.
        Assert.Equal((new Vector3(3f, 4f, 5f), null), (placed.Transform.Position, placed.Transform.Parent));
    }

    [Fact]
    public void A_template_says_how_its_children_are_placed()
    {
        content.Write("templates/menu.json", """
            {
              "rect": "center 200 100",
              "components": [{ "type": "ColumnGroup", "fields": { "padding": 10, "spacing": 5, "alignment": "LowerRight", "expandsHeight": false } }],
              "children": [
                { "name": "wide", "components": [{ "type": "LayoutElement", "fields": { "preferredHeight": 20 } }] },
                { "name": "badge", "components": [{ "type": "LayoutElement", "fields": { "preferredHeight": 30 } }] }
              ]
            }
            """);

        var menu = content.Runtime.Resources.Load<Template>("templates/menu").Root.Instantiate();
        // The group places its children during a step, so their rectangles are read only
        // afterwards.
        content.Runtime.Loop.Step(0.01);
        var places = menu.Transform.Children.Cast<RectTransform>().Select(child => (child.AnchoredPosition, child.Size));
        // Width is 200 - 2 * 10 = 180. The column is 20 + 5 + 30 = 55 high and ends 10 above the
        // lower edge, so it starts at 100 - 10 - 55 = 35 from the top. The centres lie at 35 + 10
        // = 45 and 35 + 25 + 15 = 75, counted downwards as negative numbers.
        Assert.Equal([(new Vector2(100f, -45f), new Vector2(180f, 20f)), (new Vector2(100f, -75f), new Vector2(180f, 30f))], places);
    }

    [Fact]
    public void A_scene_holds_nested_templates_with_changes_and_wakes_up_as_a_whole()
    {
        // The observer refers to "#badge/Text", an object that stands later in the file and comes
        // from a nested template, so references can only be settled once the whole scene is built.
        content.Write("scenes/Start.json", """
            {
              "objects": [
                { "name": "Observer", "components": [{ "type": "Marker", "fields": { "label": "observer", "target": "#badge/Text" } }] },
                {
                  "template": "templates/badge", "id": "badge", "name": "Sale",
                  "components": [{ "type": "Marker", "fields": { "label": "sale" } }],
                  "overrides": { "Text": { "components": [{ "type": "Marker", "fields": { "label": "-20%" } }] } },
                  "children": [{ "name": "Ribbon" }]
                }
              ]
            }
            """);
        Assert.True(content.Runtime.Scenes.Has("Start"));
        var load = content.Runtime.Scenes.Load("Start");
        // Load only starts the work; the steps of the loop complete it.
        Assert.False(load.IsDone);
        for (var i = 0; i < 3; i++)
            content.Runtime.Loop.Step(0.01);

        // The labels are those of the scene, not "new" and "inner" from the template, so the
        // changes are applied before anything wakes up.
        Assert.Equal(["Observer created with observer", "Sale created with sale", "Text created with -20%"], Calls);
        Assert.True(load.IsDone);
        var roots = content.Runtime.Scenes.Find("Start")!.Roots;
        var sale = roots[1];
        // A component of a type the template already has changes that component instead of adding
        // a second one. The target, which the scene does not mention, stays and points at the Text
        // of this copy.
        var marker = Assert.Single(sale.GetAll<Marker>());
        Assert.Same(sale.Transform.Find("Text")!.SceneObject, marker.Target);
        Assert.Same(marker.Target, roots[0].Get<Marker>()!.Target);
        Assert.Equal(["Text", "Ribbon"], sale.Transform.Children.Select(child => child.Name));
        // The override must not reach the cached template, or later copies would inherit it.
        Assert.Equal("inner", content.Runtime.Resources.Load<Template>("templates/badge").Root.Transform.Find("Text")!.Get<Marker>()!.Label);
    }

    [Fact]
    public void A_picture_brings_its_border_along_and_a_private_material_is_copied()
    {
        content.Write("art/panel.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="20" height="10"><rect width="20" height="10" fill="red"/></svg>""");
        content.Write("art/panel.sprite.json", """{ "border": [1, 2, 3, 4] }""");
        content.Write("templates/sign.json", """{ "components": [{ "type": "SpriteRenderer", "fields": { "sprite": "art/panel" } }] }""");
        var sign = content.Runtime.Resources.Load<SpriteRenderer>("templates/sign").Instantiate();
        // The template gives no name, so the object is called after its file.
        Assert.Equal((new Vector4(1f, 2f, 3f, 4f), 20, "sign"), (sign.Sprite!.Border, sign.Sprite.Texture.Width, sign.Name));
        // The JSON file beside the picture describes the sprite and does not count as another one.
        Assert.Same(sign.Sprite, Assert.Single(content.Runtime.Resources.LoadAll<Sprite>("art")));

        sign.Material.SetFloat("glow", 1f);
        var copy = sign.Instantiate();
        // Destroying the first object before the copy is read shows that the copy's material does
        // not depend on its owner.
        sign.SceneObject.DestroyNow();
        Assert.Equal(1f, copy.Material.GetFloat("glow"));
    }

    [Theory]
    [InlineData("""{ "name": """, "templates/bad.json, line 1 (name): ")]
    [InlineData("{\n\"components\": [{ \"type\": \"Marker\",\n\"fields\": { \"lable\": 1 } }] }", "templates/bad.json, line 3 (components[0].fields.lable): ")]
    [InlineData("{\n\"components\": [\"Marcer\"] }", "templates/bad.json, line 2 (components[0]): There is no Component named \"Marcer\".")]
    [InlineData("{ \"components\": [{ \"type\": \"Marker\", \"fields\": { \"target\": \"#nobody\" } }] }", "templates/bad.json, line 1 (components[0].fields.target): Nothing in this file is named \"#nobody\".")]
    [InlineData("{ \"children\": [{ \"template\": \"templates/bad\" }] }", "templates/bad.json: the template contains itself.")]
    [InlineData("{ \"children\": [{ \"rect\": \"tpo 1\" }] }", "templates/bad.json, line 1 (children[0].rect): \"tpo 1\" is no rectangle")]
    public void A_damaged_file_is_named_with_the_place_of_the_damage(string text, string message)
    {
        content.Write("templates/bad.json", text);
        var failure = Assert.Throws<DamagedContentException>(() => content.Runtime.Resources.Load<SceneObject>("templates/bad"));
        Assert.StartsWith(message, failure.Message);
        // A failed load must leave no half-built objects among the templates.
        Assert.Empty(content.Runtime.Scenes.Templates.RootList);
    }

    [Fact]
    public void Threads_that_ask_for_their_first_types_at_once_all_find_them()
    {
        var failures = new ConcurrentBag<string>();
        for (var round = 0; round < 10; round++)
        {
            // In a copy of the engine nobody has asked for a type yet.
            var copy = new AssemblyLoadContext("copy").LoadFromAssemblyPath(typeof(TypeCatalogue).Assembly.Location);
            // The delegate can cross into the copy because its signature uses only types of the
            // runtime library, which both contexts share.
            var find = copy.GetType(typeof(TypeCatalogue).FullName!)!.GetMethod(nameof(TypeCatalogue.Get))!.CreateDelegate<Func<string, Type, Type>>();
            // The copy has its own Component type, distinct from the one the test is compiled
            // against, so it has to be looked up there.
            var kind = copy.GetType(typeof(Component).FullName!)!;
            // Eight threads wait for each other, so that their lookups overlap while the catalogue
            // is still being built.
            using var start = new Barrier(8);
            var threads = Enumerable.Range(0, start.ParticipantCount).Select(_ => new Thread(Find)).ToList();
            threads.ForEach(thread => thread.Start());
            threads.ForEach(thread => thread.Join());

            void Find()
            {
                start.SignalAndWait();
                // An exception that left the thread would end the whole test process, so failed
                // lookups are collected and judged at the end.
                try
                {
                    find("Camera", kind);
                }
                catch (ArgumentException e)
                {
                    failures.Add(e.Message);
                }
            }
        }

        Assert.Empty(failures);
    }

    [Fact]
    public void Field_json_keeps_names_order_and_what_a_text_leaves_out()
    {
        var note = new Note { Id = 3, place = new Vector3(1f, 2f, 3f), kind = Order.Second, inner = { text = "a" } };
        var json = FieldJson.Write(note);
        // Fields come in the order of their declaration and an enum as its number. The callback is
        // left out although it is not null.
        Assert.Equal("""{"Id":3,"place":{"x":1.0,"y":2.0,"z":3.0},"kind":1,"inner":{"text":"a","size":2},"tags":[]}""", json);

        var read = FieldJson.Read<Note>("""{"kind":1,"unknown":0,"inner":{"text":"b"},"tags":["x"]}""");
        // Id and the inner size are missing in the text and keep their initial 9 and 2; the
        // unknown name is skipped.
        Assert.Equal((9, Order.Second, "b", 2, "x"), (read.Id, read.kind, read.inner.text, read.inner.size, read.tags.Single()));
    }

    private enum Order
    {
        First,
        Second,
    }

    private sealed class Marker : Component
    {
        public event Action? Clicked;

        /// <summary>
        /// Label is the only property here whose setter is not public, and templates still fill it.
        /// </summary>
        [Authored]
        public string Label { get; internal set; } = "";

        public Vector2 Offset { get; set; }

        public Color Tint { get; set; }

        public Order Order { get; set; }

        public SceneObject? Target { get; set; }

        public List<Marker> Parts { get; set; } = [];

        public Palette? Palette { get; set; }

        public SceneObject? Badge { get; set; }

        public Detail Detail { get; set; } = new();

        public Margins Margins { get; set; } = new(1f, 2f);

        /// <summary>
        /// An event can be compared with null only inside the class that declares it, hence this
        /// property.
        /// </summary>
        public bool HasListeners => Clicked is not null;

        protected override void OnCreated()
        {
            // Markers without a label stay silent, which keeps the expected lists short.
            if (Label.Length > 0)
                Calls.Add($"{Name} created with {Label}");
        }
    }

    private readonly record struct Margins(float Left, float Top);

    [Authored]
    private sealed class Detail
    {
        public int Price { get; set; }
    }

    private sealed class Palette : ConfigAsset
    {
        public Color Accent { get; set; }

        public int[] Steps { get; set; } = [0];

        public int Size { get; set; } = 4;

        public bool IsLoaded { get; private set; }

        protected internal override void OnLoaded() => IsLoaded = true;
    }

    private sealed class Note
    {
        public int Id = 9;
        public Vector3 place;
        public Order kind;
        public Words inner = new();
        public List<string> tags = [];
        /// <summary>
        /// Set to a real delegate, so that its absence from the JSON cannot be put down to a null
        /// value.
        /// </summary>
        public Action? callback = () => { };
    }

    private sealed class Words
    {
        public string text = "";
        public int size = 2;
    }
}
