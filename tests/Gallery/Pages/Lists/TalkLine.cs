/*
 * Row of a scroll view that hands its bubble pool to the base class and fills its renderer with
 * words.
 */
using Zephra.Core;
using Zephra.UI;

namespace Gallery.Pages;

internal sealed class TalkLine(ObjectPool<TalkBubble> bubbles, string words, bool isOwn) : BaseDynamicScrollViewElement<TalkBubble>(bubbles)
{
    protected override void OnSetupRenderer() => Renderer!.Say(words, isOwn);

    protected override string GetDebugElementIdentifier() => words;
}
