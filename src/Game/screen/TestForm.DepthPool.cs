namespace form;

// What stands in front of what: while the map is painted, everybody enters pictures with a depth.
public partial class TestForm
{
    public const int
        GOBJTYPE_FUKIDASHI = 0, GOBJTYPE_HUMAN_ALL = 1, GOBJTYPE_HUMAN = 2, GOBJTYPE_MAPCHIP = 3, GOBJTYPE_GAME = 4,
        GOBJTYPE_COM_IMG = 5, GOBJTYPE_COM2_IMG = 6, GOBJTYPE_COM2_SEB = 7, GOBJTYPE_VEHICLE = 8,
        GOBJTYPE_HUMAN_EF_GAGE = 9, GOBJTYPE_HUMAN_EF_HEART = 10, GOBJTYPE_TENANT_RECT = 11, GOBJTYPE_FUKIDASHI2 = 1000;

    public const int
        GOBJDEPTH_VEHICLE_BACK = 0, GOBJDEPTH_VEHICLE = 10, GOBJDEPTH_ROAD_1F = 11, GOBJDEPTH_TENANT = 15, GOBJDEPTH_TENANT2 = 35,
        GOBJDEPTH_ROUTE = 40, GOBJDEPTH_STAIR = 45, GOBJDEPTH_BUILD = 48, GOBJDEPTH_HUMAN = 50, GOBJDEPTH_ESCALATOR2 = 305,
        GOBJDEPTH_FUKIDASHI = 310, GOBJDEPTH_MONEY = 320;

    public void InsertGameObject(int type, int id, int depth, int img, int seb, int frame, int x, int y, int dark, int layer) =>
        throw new NotImplementedException();
}
