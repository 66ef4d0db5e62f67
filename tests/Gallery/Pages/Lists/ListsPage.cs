/*
 * Shows three scrolling views at once: a list of FriendRow, a grid of ShopCell and a feed of
 * TalkBubble. Show starts the framework first, since the layer and the camera come from its UI
 * manager, and then gives each view a panel of its own. List and grid are made from property data
 * through Add and get their numbers as models; the feed is put together by hand from a scroll view
 * and a pool. AddFeed goes on in the background after Show has returned, until the feed's lifetime
 * ends.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;
using Gallery.Offline;
using Zephra.Core;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>A list and a grid of 10,000 things and a feed that goes on: drag them, turn the wheel, click the rows.</summary>
internal static class ListsPage
{
    private const int Count = 10_000;

    private static readonly string[] Talk =
    [
        "Hi!", "Who wants to see my new room?", "Me! Is the door open?", "Give me a minute, the cat sits on the sofa again and does not want to move.",
        "Cats are like that", "Done. Come in, but mind the paint.", "It is so green in here", "I like it",
    ];

    public static void Show()
    {
        OfflineFramework.Start();
        Managers.UIManager.Camera.Clear = CameraClear.Color;
        Managers.UIManager.Camera.Background = Ink.Sky;
        var layer = Managers.UIManager.GetLayer("Front")!;
        // Read once; a later change of the window's shape does not rearrange the panels.
        var isHigh = App.Screen.Height > App.Screen.Width;
        AddList(AddPanel(layer, "Friends", 0, isHigh));
        AddGrid(AddPanel(layer, "Shop", 1, isHigh));
        AddFeed(AddPanel(layer, "Chat", 2, isHigh));
    }

    /// <summary>Three panels share the screen: side by side, or one below the other.</summary>
    private static RectTransform AddPanel(RectTransform layer, string title, int place, bool isHigh)
    {
        var panel = Ink.AddImage(layer, "art/panels/panel", title);
        var (from, to) = (place / 3f, (place + 1) / 3f);
        // Anchors count from the bottom, so the vertical order is turned round: place 0 gets 2/3
        // to 1, the top third.
        panel.RectTransform.AnchorMin = isHigh ? new Vector2(0f, 1f - to) : new Vector2(from, 0f);
        panel.RectTransform.AnchorMax = isHigh ? new Vector2(1f, 1f - from) : new Vector2(to, 1f);
        panel.RectTransform.OffsetMin = new Vector2(16f);
        panel.RectTransform.OffsetMax = new Vector2(-16f);

        var heading = Ink.AddText(panel.Transform, title, 40f, TextAlignment.MiddleCenter).RectTransform;
        // The text already stretches over the panel, so raising the lower anchor leaves a strip 68
        // high, from 16 to 84 below the top. The inside begins at 92, just beneath it.
        heading.AnchorMin = new Vector2(0f, 1f);
        (heading.OffsetMin, heading.OffsetMax) = (new Vector2(0f, -84f), new Vector2(0f, -16f));
        var inside = new SceneObject("inside", panel.Transform, rect: true).MakeRect();
        inside.Stretch(24f, 24f, 24f, 92f);
        return inside;
    }

    private static void AddList(RectTransform parent)
    {
        // The renderer is given by name, so FriendRow must keep the Id it sets itself. The
        // dictionary takes any object, so the compiler will not notice a number of another type
        // than the long used here.
        var element = Add(ItemListUI.TypeName, parent, new()
        {
            [ItemListUI.DimensionsXKey] = 1L, [ItemListUI.DirectionKey] = 1L, [ItemListUI.InternalPaddingYKey] = 12L, [ItemListUI.RendererNameKey] = nameof(FriendRow),
        });
        ((ItemListUI)element).GetItemList()!.SetItemModels(Enumerable.Range(1, Count).Select(i => (object)i), rebuild: true);
    }

    private static void AddGrid(RectTransform parent)
    {
        // The number of columns is settled now from the panel's width: five above 700 units,
        // otherwise three.
        var element = (ItemGridUI)Add(ItemGridUI.TYPE_NAME, parent, new()
        {
            [ItemGridUI.DIMENSIONS_X_KEY] = parent.Width > 700f ? 5L : 3L, [ItemGridUI.INTERNAL_PADDING_X_KEY] = 12L, [ItemGridUI.INTERNAL_PADDING_Y_KEY] = 12L,
        });
        element.Initialize(new SimpleRendererModelProvider(Enumerable.Range(1, Count).Select(i => (object)i)), new SimpleRendererTypeProvider(typeof(ShopCell)));
    }

    private static async void AddFeed(RectTransform parent)
    {
        parent.SceneObject.AddComponent<RectMask>();
        // Invisible, but gives drags and the wheel a surface to hit between the bubbles.
        parent.SceneObject.AddComponent<Image>().Color = Color.Clear;
        var content = new SceneObject("content", parent, rect: true).MakeRect();
        content.Pivot = Vector2.UnitY;
        content.Stretch();
        var feed = parent.SceneObject.AddComponent<DynamicScrollView>();
        (feed.VisibleElementsMask, feed.Content) = (content, content);
        feed.ElementSpacing = 12f;
        feed.ScrollWheelPower = 60f;
        // Turns screen pixels into canvas units: at a scale factor of 2, a drag of 10 pixels moves
        // the content by 5.
        feed.DragPower = 1f / content.GetRootCanvas()!.ScaleFactor;
        var bubbles = new ObjectPool<TalkBubble>(TalkBubble.MakeTemplate(content), content);
        // Starts with every line twice, 16 bubbles, so that there is something to scroll before
        // the first wait.
        for (var i = 0; i < Talk.Length * 2; i++)
            Say(i);

        try
        {
            for (var i = 0; ; i++)
            {
                // Waiting on the feed's lifetime is the way out of this endless loop: its
                // cancellation throws, and the catch below ends the method quietly.
                await App.Loop.Seconds(2, feed.Lifetime);
                Say(i);
            }
        }
        catch (OperationCanceledException)
        {
            // The page is closed.
        }

        void Say(int i) => feed.AddElement(new TalkLine(bubbles, Talk[i % Talk.Length], isOwn: i % 3 == 1));
    }

    /// <summary>
    /// Writes into the caller's dictionary and replaces these keys if present. Anchors from 0 to 1
    /// with no extra width or height make the element fill its parent.
    /// </summary>
    private static UIBase Add(string type, RectTransform parent, Dictionary<string, object?> data)
    {
        foreach (var (key, value) in new (string, double)[] { ("anchor-min-x", 0), ("anchor-min-y", 0), ("anchor-max-x", 1), ("anchor-max-y", 1), ("width", 0), ("height", 0) })
            data[key] = value;
        var element = UIBaseElementsMap.Create(type, data, parent)!;
        element.SetPropertiesFromData(data);
        return element;
    }
}
