/*
 * Checks the kinds of interface element that a screen can hold: that their written settings
 * survive being read again, that layout sizes are obeyed, that a spinner lets clicks through, and
 * that elements can be built while hidden. WriteBack carries one element through the whole round,
 * from data to an open screen and back to data. Errors that elements report rather than throw are
 * gathered in Reported, so the tests also look there.
 */
using System.Numerics;
using Zephra.Creations;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ElementTypeTests : ScreenFixture
{
    /// <summary>
    /// Left out of the test that builds elements under a hidden object without a screen.
    /// </summary>
    private static readonly Type[] ShownWithTheirScreen = [typeof(ItemGridUI), typeof(ChatFeedUI), typeof(CommentsMainUI)];

    /// <summary>What an element writes must mean the same when it is read again.</summary>
    [Theory]
    [InlineData("chat-feed", "{ }")]
    [InlineData("comments", "{ }")]
    [InlineData("container", """{ "layout-group-active": true, "layout-group-spacing": 5, "layout-element-active": true, "layout-element-stretch": 0.5 }""")]
    [InlineData("image", """{ "is-interactable": false }""")]
    [InlineData("image-dynamic", """{ "asset-reference-guid": "a", "img-type": 3, "img-fill": 4, "img-origin": 2, "img-amount": 0.5, "img-color": "#FF8000FF" }""")]
    [InlineData("image-raw", "{}")]
    [InlineData("mask", "{}")]
    [InlineData("button", """{ "localize-key": "OK", "hit-area": { "x": 2, "y": 3, "z": 4, "w": 5 }, "single-click-only": true }""")]
    [InlineData("text", """{ "localize-key": "OK", "inline-font-size": 30, "inline-alignment": 513, "inline-wrapping": false }""")]
    [InlineData("text-bubble", """{ "localize-key": "OK", "textbubble-alignment": 2, "horizontal-key": 2, "inline-best-fit": false }""")]
    [InlineData("input-field", """{ "localize-key": "OK", "input-line-type": 2, "input-content-type": 4, "inputTextData": { "inline-font-size": 40 } }""")]
    [InlineData("toggle", """{ "localize-key": "OK" }""")]
    [InlineData("spinner", "{}")]
    [InlineData("animator", "{}")]
    [InlineData("progressbar-component", """{ "bg_width": 200, "bg_height": 40, "fill_pad_right": -8 }""")]
    [InlineData("avatar-snapshot", """{ "snapshot-type": "Face" }""")]
    [InlineData("content-snapshot", "{}")]
    [InlineData("game-content-snapshot", "{}")]
    [InlineData("render-texture", """{ "texture-size": 64, "camera-color": "#FF800080" }""")]
    public void Every_element_reads_what_it_has_written(string type, string settings)
    {
        var data = JsonText.ReadObject(settings)!;
        data["type"] = type;
        data["instance-id"] = "element";
        data["name"] = "Element";

        var written = WriteBack(data);

        Assert.Equal(type, written["type"]);
        // Given settings must come back with the same value; others may be added. The nested text
        // data is left to the comparison below. Case is ignored, so the digits of a colour may
        // change theirs.
        foreach (var (key, value) in data.Where(entry => entry.Key != "inputTextData"))
            Assert.Equal(JsonText.Write(value), JsonText.Write(written[key]), ignoreCase: true);
        // A second round must change nothing, which also covers the defaults that the first one
        // added.
        Assert.Equal(JsonText.Write(written), JsonText.Write(WriteBack(written)));
        Assert.Empty(Reported.Exceptions);
    }

    [Fact]
    public void A_spinner_is_as_large_as_its_layout_says()
    {
        Write("screen", """{ "id": "screen", "width": 800, "height": 600, "children": [{ "type": "spinner", "instance-id": "wheel", "width": 90, "height": 90 }] }""");

        Assert.Equal(new Vector2(90f), Open("screen").TryGetComponentById<SpinnerUI>("wheel")!.RectTransform.Size);
    }

    [Fact]
    public void A_button_can_be_clicked_while_the_picture_on_it_loads()
    {
        // Neither has a position, so the spinner, second in the list, lies over the button. The
        // button is on top for the pointer only if the spinner does not catch it.
        Write("screen", """{ "id": "screen", "width": 800, "height": 600, "children": [{ "type": "button", "instance-id": "below", "width": 200, "height": 200 }, { "type": "spinner", "width": 90, "height": 90 }] }""");

        Assert.True(App.Events.IsOnTop(Open("screen").TryGetComponentById<ButtonUI>("below")!.Button));
    }

    /// <summary>As in a screen inside another one that has been hidden meanwhile.</summary>
    [Fact]
    public void Elements_can_be_built_while_nobody_sees_them()
    {
        var hidden = new SceneObject("hidden", Managers.UIManager.GetLayer("Front"), rect: true, active: false);
        var elements = UIBaseElementsMap.Map.Where(entry => !ShownWithTheirScreen.Contains(entry.Value)).Select(entry =>
        {
            var element = UIBaseElementsMap.Create(entry.Key, new Dictionary<string, object?>(), hidden.Transform)!;
            // Feeds the element its own output while it is still inactive.
            element.SetPropertiesFromData(element.ToData());
            // The list is needed: without it the query would build nothing before the first check,
            // and the elements would be made only after their parent is shown.
            return element;
        }).ToList();
        Assert.Empty(Reported.Exceptions);

        // Components that wait for activation start here, so errors are looked for a second time.
        hidden.SetActive(true);
        Script.RunFrames();

        Assert.All(elements, element => Assert.True(element.IsActiveAndEnabled));
        Assert.Empty(Reported.Exceptions);
    }

    /// <summary>
    /// Makes the element the one child of a screen. The result passes through JSON text, so its
    /// values have the types that reading produces, and the screen is destroyed so that the next
    /// round starts without it.
    /// </summary>
    private Dictionary<string, object?> WriteBack(Dictionary<string, object?> data)
    {
        Write("screen", JsonText.Write(new Dictionary<string, object?> { ["id"] = "screen", ["children"] = new List<object?> { data } }));
        var screen = Open("screen");
        var written = JsonText.ReadObject(JsonText.Write(screen.ToJsonObject()!))!;
        screen.SceneObject.DestroyNow();
        return (Dictionary<string, object?>)((List<object?>)written["children"]!)[0]!;
    }
}
