using System.Numerics;

namespace Vyx2.MiniGames;

public sealed class DressUpFactory : MiniGameFactory
{
    /// <summary>The width that the chat takes in the middle of the lower edge.</summary>
    private const float ChatWidth = 618f;

    public override MiniGameType Type => MiniGameType.DressUp;

    public override string SceneName => "MG_DressUp";

    public override string Snapshot => "chatroom_snapshots_dressup";

    public override string NameKey => "VYX2_DRESSUP";

    /// <summary>The wardrobe covers the chat and the activity bar beside it, so both are hidden together.</summary>
    public override bool HidesActivityBarWithChat => true;

    public override MiniGameService CreateService() => new DressUpService();

    /// <summary>Places the activity bar beside the chat. Its usual place, the gap in the top bar, shows the theme of the round.</summary>
    public override (Vector2 Position, Vector2 Size)? ActivityBarIn(Vector2 window)
    {
        var width = (window.X - ChatWidth) / 2f;
        return (new((width - window.X) / 2f, 83f - window.Y), new(width - window.X - 44f, 132f));
    }
}
