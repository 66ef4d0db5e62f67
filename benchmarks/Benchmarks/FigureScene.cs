using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Benchmarks;

/// <summary>The crowd as scene objects: a renderer for each piece, moved by a component on each figure.</summary>
internal sealed class FigureScene
{
    private readonly List<Dancer> dancers = [];

    public FigureScene()
    {
        App.Screen.Resize(1280, 720);
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.IsOrthographic = true;
        camera.OrthographicSize = 3.6f;
        camera.Background = Color.Black;
        camera.Transform.LocalPosition = new Vector3(0f, 0f, -10f);

        for (var figure = 0; figure < Figures.Count; figure++)
        {
            var atlas = Figures.DrawAtlas(figure);
            Atlases.Add(atlas);
            var dancer = new SceneObject("figure").AddComponent<Dancer>();
            dancer.Build(figure, atlas);
            dancers.Add(dancer);
        }
    }

    public List<Texture> Atlases { get; } = [];

    public void Stop()
    {
        foreach (var dancer in dancers)
            dancer.Enabled = false;
    }

    private sealed class Dancer : Component
    {
        private const float UnitsPerPixel = 0.01f;

        private readonly List<Transform> pieces = [];
        private int figure;

        public void Build(int number, Texture atlas)
        {
            figure = number;
            for (var piece = 0; piece < Figures.Pieces; piece++)
            {
                var renderer = new SceneObject("piece", Transform).AddComponent<SpriteRenderer>();
                renderer.Sprite = new Sprite(atlas, Figures.CellOf(piece));
                renderer.SortingOrder = number;
                pieces.Add(renderer.Transform);
            }
        }

        protected override void OnFrame()
        {
            var time = App.Clock.Time;
            Transform.LocalPosition = new Vector3(Figures.PlaceOf(figure, time) * UnitsPerPixel, 0f);
            for (var piece = 0; piece < pieces.Count; piece++)
            {
                var (place, turn) = Figures.PoseOf(piece, time);
                pieces[piece].LocalPosition = new Vector3(place * UnitsPerPixel, 0f);
                pieces[piece].LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
            }
        }
    }
}
