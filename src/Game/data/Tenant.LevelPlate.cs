using static game_lumo.Map;

namespace data_lumo;

// The plate that offers a shop's next level. It hangs over the shop, on the floor above. Where it would cover the left
// neighbour's it hangs a row higher, like the plate that tells of more fame; and sums rise higher where a plate or an
// earlier sum is in their way.
public partial class Tenant
{
    const int PlateAbove = 10, PlateRow = 13, SumHeight = 10, SumRows = 3, FameMiddle = 20;

    static Image Plate => apdat_.resCom2_.img[AppData.RESCOM2_IMG_LVUP]!;
    static int PlateHop => p_data.tBonus_jampCnt < 2 ? p_data.tBonus_jamp.py / 10000 : 0;

    bool HasPlate => construction_cnt < 1 && tenantData is { CanLevelUp: true };

    /// <summary>Its left edge, from that of the map.</summary>
    int PlateX => house_number * W + PixelWidth / 2 - Plate.Width / 2;

    /// <summary>From the shop's upper edge, without the hop.</summary>
    int PlateHeight => PlateAbove + (HangsHigh(LevelPlate) ? PlateRow : 0);

    /// <summary>How much higher the plate of more fame hangs.</summary>
    int FameRow => HangsHigh(FamePlate) ? PlateRow : 0;

    bool HangsHigh(Func<Tenant, (int Left, int Width)?> plateOf) =>
        ShopAt(house_number - 1) is { } left && plateOf(left) is var (otherLeft, width) && plateOf(this) is var (ownLeft, _)
        && otherLeft + width > ownLeft && !left.HangsHigh(plateOf);

    static (int Left, int Width)? LevelPlate(Tenant shop) => shop.HasPlate ? (shop.PlateX, Plate.Width) : null;

    static (int Left, int Width)? FamePlate(Tenant shop) => shop.ef_equipBonus.flg_exist
        ? (shop.house_number * W + shop.PixelWidth / 2 - FameMiddle, apdat_.resCom2_.img[Pictures.Common2.WordFameUp]!.Width) : null;

    /// <summary>What covers a column of this floor.</summary>
    Tenant? ShopAt(int column)
    {
        if ((uint)column >= Map.HOUSENUMBER_MAX) return null;
        var cell = Map.GetInstance().tenant[floor][column];
        return cell.chip_tenant == null ? null : cell.Head;
    }

    void EnterPlate(int x, int y)
    {
        if (!HasPlate) return;
        int frame = tf_flgExist || MissesWay || ShowsClosed ? CoveredPlate : 0;
        Enter(GOBJDEPTH_FUKIDASHI, new(GOBJTYPE_COM2_IMG, x + PlateX - house_number * W, y - PlateHeight - PlateHop, Image: AppData.RESCOM2_IMG_LVUP, Frame: frame));
    }

    /// <summary>Does the plate cover this pixel of the map?</summary>
    public bool HasLevelPlateAt(float screenX, float screenY)
    {
        if (!HasPlate) return false;
        float x = screenX - Camera.DEPART_SCREEN_LEFT - PlateX;
        float below = Camera.DEPART_SCREEN_BOTTOM + (floor + 1) * Map.FloorHeight + PlateHeight + PlateHop - screenY;
        return x >= 0 && x < Plate.Width && below >= 0 && below < Plate.Height;
    }

    /// <summary>Where a sum lies, from the shop's left edge.</summary>
    static (int Left, int Width) SumPlace(string text)
    {
        int width = DigitWidth * text.Length + 24;
        return ((W - width) / 2, width);
    }

    /// <summary>The lowest row in which a new sum meets no other, here or next door. The same sum once more covers the first.</summary>
    int FreeRow(string text)
    {
        const int reach = 2;
        var (left, width) = SumPlace(text);
        int row = 0;
        while (row < SumRows - 1 && IsTaken(row)) row++;
        return row;

        bool IsTaken(int row)
        {
            for (int beside = -reach; beside <= reach; beside++)
            {
                if (ShopAt(house_number + beside) is not { } shop || shop.house_number != house_number + beside) continue;
                foreach (var sum in shop.money_)
                {
                    if (sum is not { Shown: true, Wait: < 1 } || sum.Row != row || shop == this && sum.Text == text) continue;
                    var (otherLeft, otherWidth) = SumPlace(sum.Text);
                    otherLeft += beside * W;
                    if (left <= otherLeft + otherWidth && otherLeft <= left + width) return true;
                }
            }
            return false;
        }
    }

    /// <summary>How much higher a sum rises so as to clear the plates here and next door.</summary>
    /// <param name="left">Of the sum, from the shop's left edge.</param>
    int RiseOverPlates(int left, int width)
    {
        left += house_number * W;
        int highest = Math.Max(Over(this), Math.Max(Over(ShopAt(house_number - 1)), Over(ShopAt(house_number + size_yoko[ID_TENANT]))));
        return highest == 0 ? 0 : highest + SumHeight;

        int Over(Tenant? shop) =>
            shop is { HasPlate: true } && shop.PlateX < left + width && left < shop.PlateX + Plate.Width ? shop.PlateHeight : 0;
    }
}
