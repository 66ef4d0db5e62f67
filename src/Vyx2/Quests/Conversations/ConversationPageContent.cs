/*
 * Writes one page into a layout and a bubble that are already loaded, finding the components by
 * name. FillContainers and HideParts are iterators, so nothing is shown or hidden until the caller
 * enumerates them. ConversationPopup does so at once, by adding the results to its lists, and uses
 * these to restore the screen before the next page. Most components are optional: if a layout
 * lacks one, the step that needs it is skipped.
 */
using Vyx2.Avatars;
using Vyx2.Quests.Seasons;
using Vyx2.Rooms;
using Vyx2.UI;
using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Fills a conversation's layout and speech bubble with the contents of a page.</summary>
internal static class ConversationPageContent
{
    public static void ShowTexts(UILoadable bubble, ConversationPage page)
    {
        // The same numbers go to each text, in the order the page lists them. QuestId may be null
        // only if that list is empty, as the lambda then does not run.
        var numbers = page.QuestNumbers.Select(number => (object?)QuestNumbers.Get(page.QuestId!, number)).ToArray();
        foreach (var (place, key) in page.Texts.Index())
        {
            // Index counts from 0 but the components from 1, so the first text goes to Text1 and
            // the third to Text3.
            if (bubble.GetComponentByName<TextUI>($"Text{place + 1}") is not { } text)
                continue;

            text.Visible = !string.IsNullOrEmpty(key);
            if (!text.Visible)
                continue;

            text.SetLocalizeKey(key, numbers);
            // Has to follow SetLocalizeKey, because it translates the text that is displayed by
            // then.
            text.Text.Text = EmojiSymbolTranslator.Instance.TranslateEmojiFromSentence(text.Text.Text);
        }

        bubble.GetComponentByName<TextUI>("Name")?.SetLocalizeKey(page.SpeakerName);
        SetVisible(bubble, "Bubble Tail Left", page.Speaker.HasFlag(SpeakerOptions.Left));
        SetVisible(bubble, "Bubble Tail Right", page.Speaker.HasFlag(SpeakerOptions.Right));
    }

    /// <summary>Shows the page's contents in the containers. The returned actions remove them again.</summary>
    public static IEnumerable<Action> FillContainers(ConversationAssets assets, UILoadable layout, ConversationPage page)
    {
        // Set before any content is shown, so that a shop among the contents can find it. The
        // value is static and no undo action resets it: a page without a shop id leaves the
        // previous one in place. Any gender other than "Boy" gets the girl's shop.
        var shop = AvatarGender.GetGender() == "Boy" ? page.BoyShopConfigId : page.GirlShopConfigId;
        if (!string.IsNullOrEmpty(shop))
            PhysicalShop.ShopConfigId = shop;

        foreach (var entry in page.ContainersWithLoadables)
        {
            if (assets.Screen(entry.Content) is not { } screen || layout.GetComponentByName<UIBase>(entry.Container) is not { } container)
                continue;

            UIUtility.AddInPlaceholder(screen.RectTransform, container.RectTransform);
            screen.Show(withTransition: true);
            // Each undo action is yielded right after its change, and checks that the screen still
            // exists when it runs.
            yield return () => screen.OrNull()?.Hide(withTransition: true);
        }

        foreach (var entry in page.ContainersWithTemplates)
        {
            if (assets.Template(entry.Content) is not { } content || layout.GetComponentByName<UIBase>(entry.Container) is not { } container)
                continue;

            container.SceneObject.SetActive(true);
            // The content gets its place before it is activated, and PageOpened is called last,
            // when it is already active inside its container. The undo action deactivates only the
            // content; the container stays active.
            content.Transform.SetParent(container.Transform, keepWorldPlacement: false);
            content.SetActive(true);
            content.Get<IConversationPage>()?.PageOpened();
            yield return () => content.OrNull()?.SetActive(false);

            if (string.IsNullOrEmpty(entry.CurrencyCounterContainer) || layout.GetComponentByName<UIBase>(entry.CurrencyCounterContainer) is not { } counter)
                continue;

            // The currency bar is created only once and reused by later pages.
            counter.Visible = true;
            if (counter.Transform.ChildCount == 0)
                ServiceLocator.GetInstance<ISpecialCurrencyBarController>().SpawnBar(counter.Transform, SpecialCurrencyBarController.ShopTemplate);
            yield return () => counter.OrNull()?.Visible = false;
        }
    }

    /// <summary>Hides the parts that the page does not need, and returns them.</summary>
    public static IEnumerable<SceneObject> HideParts(UILoadable layout, UILoadable bubble, ConversationPage page)
    {
        foreach (var name in page.HiddenComponents)
        {
            // The layout is searched first, so if both have a part of this name, the one in the
            // bubble stays visible.
            if ((layout.GetComponentByName<UIBase>(name) ?? bubble.GetComponentByName<UIBase>(name)) is not { } part)
            {
                Report.Error("A page of a conversation hides a part that is not there: " + name);
                yield break;
            }

            part.SceneObject.SetActive(false);
            yield return part.SceneObject;
        }
    }

    private static void SetVisible(UILoadable bubble, string name, bool isVisible)
    {
        // A bubble without this part is accepted, so tails are optional.
        if (bubble.GetComponentByName<UIBase>(name) is { } part)
            part.Visible = isVisible;
    }
}
