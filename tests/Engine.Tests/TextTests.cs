using System.Numerics;
using Engine.Text;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly Runtime runtime = new();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_text_wants_the_room_it_takes()
    {
        var text = Show("A short <b>label</b>");
        var wanted = text.GetPreferredSize(0f, 0f);
        Assert.InRange(wanted.X, 120f, 122f);
        Assert.InRange(wanted.Y, 27f, 28f);

        text.RectTransform.SizeDelta = wanted;
        Assert.Equal(wanted.X, text.RenderedBounds.Width, 0.01f);
        Assert.Equal(wanted.Y, text.RenderedBounds.Height, 0.01f);
    }

    private static TextGraphic Show(string source, float width = 300f, float height = 200f)
    {
        var text = new SceneObject("text").AddComponent<TextGraphic>();
        text.Text = source;
        text.Size = 20f;
        text.RectTransform.SizeDelta = new Vector2(width, height);
        return text;
    }
}
