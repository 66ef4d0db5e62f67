using System.Numerics;

namespace Vyx2.MiniGames;

public sealed class DressUpFactory : MiniGameFactory
{
    /// <summary>Where the chat begins in a wide window.</summary>
    private const float WidthBesideChat = 580f;

    public override MiniGameType Type => MiniGameType.DressUp;

    public override string SceneName => "MG_DressUp";

    public override string Snapshot => "chatroom_snapshots_dressup";

    public override string NameKey => "VYX2_DRESSUP";

    public override (Vector2 Position, Vector2 Size) ActivityBarRow => (new(0f, -1590f), new(-44f, 132f));

    /// <summary>The wardrobe takes the place of the chat, and that of the bar beside it.</summary>
    public override bool HidesActivityBarWithChat => true;

    public override MiniGameService CreateService() => new DressUpService();

    /// <summary>The theme hangs in the gap of the top bar.</summary>
    public override (Vector2 Position, Vector2 Size)? ActivityBarIn(float windowWidth) =>
        (new((WidthBesideChat - windowWidth) / 2f, -917f), new(WidthBesideChat - windowWidth - 44f, 132f));
}
