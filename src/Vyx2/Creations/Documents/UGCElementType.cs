namespace Vyx2.Creations;

/// <summary>The kinds of elements. The numbers are stored in documents, so they must not change.</summary>
public enum UGCElementType
{
    Undefined = 0,
    Avatar = 1,
    Sprite = 2,
    Prop = 3,
    Camera = 4,
    WAYDText = 5,
    VectorSprite = 6,
    TiledSprite = 7,
    GradientQuad = 8,
    PropAs2DElement = 9,
    Text = 10,
    Quad = 11,
    ResizeableSprite = 12,
    Clothes = 13,
    Mood = 14,
    Emote = 15,
    Music = 16,
    Carriable = 17,
    Effect = 18,
    ColorablePropAs2D = 19,
    Widget = 20,
    WidgetText = 21,
    WidgetClear = 22,
}
