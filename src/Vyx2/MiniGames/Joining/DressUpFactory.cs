/*
 * Describes the dress-up game to the menu and to the joining code. MiniGameFactory.All creates it
 * by reflection, so it needs a constructor without parameters.
 */
namespace Vyx2.MiniGames;

public sealed class DressUpFactory : MiniGameFactory
{
    public override MiniGameType Type => MiniGameType.DressUp;

    public override string SceneName => "MG_DressUp";

    public override string Snapshot => "chatroom_snapshots_dressup";

    public override string NameKey => "VYX2_DRESSUP";

    public override MiniGameService CreateService() => new DressUpService();
}
