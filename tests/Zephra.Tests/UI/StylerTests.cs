/*
 * Checks how styles read from JSON files reach the widgets they name, through templates and
 * through screen layouts. Each test writes its files with the fixture's helpers before it builds
 * the objects that look them up, then compares the resulting graphics with the style's values.
 */
using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class StylerTests : ScreenFixture
{
    [Fact]
    public void A_button_of_a_template_takes_its_whole_look_from_one_style()
    {
        WriteContent("styles/ZephraCoreStyles/quiet.json", """
            { "type": "ButtonStyle", "fields": { "data": { "showText": true, "showBackground": false, "pressedColor": "#FF0000", "textPadding": [0.1, 0.1, 0, 0], "textStyle": { "color": "#00FF00", "font": "zep_arial_sdf" } } } }
            """);
        var button = Template.Parse("""
            {
              "name": "Button", "rect": "center 200 50",
              "components": ["Button", { "type": "ButtonStyler", "fields": { "styleId": "quiet", "background": "#face", "icon": "#icon", "text": "#text" } }],
              "children": [
                { "name": "Face", "id": "face", "rect": "stretch", "components": ["ZephraImage", "ImageStyler"] },
                { "name": "Icon", "id": "icon", "rect": "stretch", "components": ["ZephraImage", "ImageStyler"] },
                { "name": "Text", "id": "text", "rect": "stretch", "components": ["TextGraphic", "TextStyler"] }
              ]
            }
            """, "button").Instantiate(Managers.UIManager.GetLayer("Front"));
        var (face, icon, text) = (button.Transform.Children[0].SceneObject, button.Transform.Children[1].SceneObject, button.Transform.Children[2].SceneObject);

        // Both showBackground false and an absent icon hide a part, but differently: the face
        // stays active with alpha 0, while the icon object is switched off.
        Assert.Equal((true, false, true), (face.ActiveSelf, icon.ActiveSelf, text.ActiveSelf));
        Assert.Equal(0f, face.Get<ZephraImage>()!.Color.A);
        Assert.Equal(Color.Green, text.Get<TextGraphic>()!.Color);
        // The button is 200 wide and textPadding takes 0.1 of that on the left and right, so 200 -
        // 2 * 20 = 160.
        Assert.Equal(160f, ((RectTransform)text.Transform).Width, 0.01f);
        Assert.Equal(Color.Red, button.Get<Button>()!.Colors.Pressed);

        // The text's own styler must not win over the button's style: new data given to it leaves
        // the graphic green.
        text.Get<TextStyler>()!.StyleData = new TextStyleData { Color = Color.Red };
        Assert.Equal(Color.Green, text.Get<TextGraphic>()!.Color);
    }

    [Fact]
    public void A_part_of_a_layout_takes_the_style_away_only_by_naming_none()
    {
        WriteContent("styles/ZephraCoreStyles/RED.json", """{ "type": "ImageStyle", "fields": { "Id": "red", "data": { "color": "#FF0000" } } }""");
        Write("screen", """{ "id": "screen", "children": [{ "type": "image", "instance-id": "image", "style": "red" }] }""");
        var image = Open("screen").GetComponentById<ImageUI>("image")!;

        // Data without a "style" entry has to keep the current one. An empty string is the
        // explicit way to drop it, which also brings the colour back to white.
        image.SetPropertiesFromData(JsonText.ReadObject("""{ "width": 5 }"""));
        Assert.Equal(("red", Color.Red), (image.Style?.Id, image.Image.Color));

        image.SetPropertiesFromData(JsonText.ReadObject("""{ "style": "" }"""));
        Assert.Equal((null, Color.White), (image.Style?.Id, image.Image.Color));
    }
}
