/*
 * Builds the crowd of Figures out of engine objects, so that a step of the loop draws what
 * BareFigures draws by hand. The constructor sets up the screen, a world camera and a screen
 * canvas, then a Dancer with its label for each figure, and the buttons last. From then on each
 * Dancer moves its own pieces and label in OnFrame, from the clock and the same formulas that the
 * bare side uses.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Engine.UI;

namespace Benchmarks;

/// <summary>The crowd as scene objects: a renderer for each piece, a text for each name, and a screen in front.</summary>
internal sealed class FigureScene
{
    /// <summary>
    /// World units for a pixel: the 720-pixel height becomes 7.2 units, and the camera gets half of
    /// it, 3.6.
    /// </summary>
    private const float UnitsPerPixel = 0.01f;

    private readonly List<Dancer> dancers = [];

    public FigureScene()
    {
        App.Screen.Resize(Figures.Width, Figures.Height);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.OrthographicSize = Figures.Height / 2f * UnitsPerPixel;
        camera.Background = Color.Black;
        camera.Transform.LocalPosition = new Vector3(0f, 0f, -10f);
        camera.Mask = 1;

        var canvas = ScreenCanvas.Add(ScreenCanvas.AddCamera());
        for (var figure = 0; figure < Figures.Count; figure++)
        {
            var atlas = Figures.DrawAtlas(figure);
            // Kept in figure order, since the buttons and BareFigures pick an atlas by the
            // figure's index.
            Atlases.Add(atlas);
            var dancer = new SceneObject("figure").AddComponent<Dancer>();
            dancer.Build(figure, atlas, AddLabel(canvas, Figures.NameOf(figure)));
            dancers.Add(dancer);
        }

        // The canvas enlarges its contents by this factor, so pixel sizes are divided by it first.
        // At a factor of 2 a 32-pixel button is given a size of 16.
        var scale = canvas.ScaleFactor;
        for (var i = 0; i < Figures.Buttons; i++)
        {
            var button = new SceneObject("button", canvas.Transform).AddComponent<Image>();
            button.Sprite = new Sprite(Atlases[i % Figures.Count], Figures.CellOf(i % Figures.Pieces));
            button.RectTransform.AnchoredPosition = Figures.PlaceOfButton(i) / scale;
            button.RectTransform.SizeDelta = new Vector2(Figures.CellSide / scale);
        }
    }

    public List<Texture> Atlases { get; } = [];

    public void Stop()
    {
        // Disables the components that move the figures; the objects themselves stay in the scene.
        foreach (var dancer in dancers)
            dancer.Enabled = false;
    }

    private static TextGraphic AddLabel(Canvas canvas, string name)
    {
        var label = new SceneObject("name", canvas.Transform).AddComponent<TextGraphic>();
        label.Text = name;
        label.Size = Figures.TextSize / canvas.ScaleFactor;
        label.Alignment = TextAlignment.Baseline | TextAlignment.Center;
        label.RectTransform.SizeDelta = new Vector2(300f, 40f);
        return label;
    }

    private sealed class Dancer : Component
    {
        private readonly List<Transform> pieces = [];
        private RectTransform label = null!;
        private float labelScale;
        private int figure;

        /// <summary>
        /// Must be called right after the component is added, before its first frame, because
        /// OnFrame uses the label and the scale set here.
        /// </summary>
        public void Build(int number, Texture atlas, TextGraphic itsLabel)
        {
            figure = number;
            label = itsLabel.RectTransform;
            labelScale = itsLabel.Canvas!.ScaleFactor;
            for (var piece = 0; piece < Figures.Pieces; piece++)
            {
                var renderer = new SceneObject("piece", Transform).AddComponent<SpriteRenderer>();
                renderer.Sprite = new Sprite(atlas, Figures.CellOf(piece));
                // One order for all pieces of a figure, so that a later figure covers an earlier
                // one, as in the bare drawing.
                renderer.SortingOrder = number;
                pieces.Add(renderer.Transform);
            }
        }

        protected override void OnFrame()
        {
            var time = App.Clock.Time;
            var place = Figures.PlaceOf(figure, time);
            Transform.LocalPosition = new Vector3(place * UnitsPerPixel, 0f);
            // The label hangs on the canvas and not on the figure, so it has to follow in canvas
            // units, while the figure moves in world units.
            label.AnchoredPosition = (place + Figures.LabelPlace) / labelScale;
            for (var piece = 0; piece < pieces.Count; piece++)
            {
                var (at, turn) = Figures.PoseOf(piece, time);
                pieces[piece].LocalPosition = new Vector3(at * UnitsPerPixel, 0f);
                // Turns about the z axis, which keeps the piece flat towards the camera.
                pieces[piece].LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
            }
        }
    }
}
