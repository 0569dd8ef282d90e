namespace ruvod.vavoz.system;

partial class RuvodBase
{
    public GameDataRecord[] ConnectGameData(GameDataRecord[] dataList) => throw new NotImplementedException();
    public GameDataRecord[] ConnectGameDataSearch(string? get, string? where, string? order, string? column, long value, long low, long high, string? count, int logic) => throw new NotImplementedException();
    public GameDataRecord[][] ConnectGameDataRanking(int friendId, string? get, string? where, string? column, string? top, bool self, string? order) => throw new NotImplementedException();
    public static byte[] Compress(byte[] data, bool verify) => throw new NotImplementedException();
}
