namespace Brenquist.Game.Tests.play;

// Where to build, and how everything is joined.
public sealed partial class Keeper
{
    static bool Reached(int x, int y) => x is >= 0 and < Columns && Cell(x, y) is { flg_exist: true, ch_movingGround: true };

    /// <summary>Some shops more, the ones that bring the store on first.</summary>
    void BuildNext(int count, bool duplicates)
    {
        const int tries = 8;
        int goal = GoalModel();
        for (; count > 0; count--)
        {
            var models = Store.getModelOrder_v.Select(id => Data.chipModels_K_[id]).Where(model => model.build_cost_ + 250 + Reserve < Money
                && (model.type_ == Tenant.TYPE_TENANT || habit != Habit.Dawdler && model.type_ is Tenant.TYPE_BUS or Tenant.TYPE_STATION or Tenant.TYPE_HELI)
                && (duplicates || Count(model) == 0));
            var order = models.OrderByDescending(model => Count(model) == 0 && model.id_ == goal).ThenByDescending(model => Count(model) == 0 ? Seekers(model) : 0)
                .ThenBy(Count).ThenByDescending(model => model.build_cost_);
            if (!Array.Exists(order.Take(tries).ToArray(), Put)) return;
        }
    }

    /// <summary>Guests whom it could make regulars.</summary>
    int Seekers(ChipModel model) => Data.customer.Count(guest => Store.customer_find[guest.id_] && guest.regular_info == 0 && guest.toRegular_kind.Contains(model.id_));

    /// <summary>Builds it on the floor that suits it best, if there is a place for it.</summary>
    bool Put(ChipModel model)
    {
        int top = Ground + PlayerData.now_FNum - 1, bottom = Ground - PlayerData.now_BFNum;
        int[] liked = model.like_floor ?? [];
        var floors = Enumerable.Range(bottom, top - bottom + 1).OrderByDescending(y => liked.Contains(y)).ThenBy(y => y == Ground ? 3 : Math.Abs(y - Ground - 1));
        foreach (int y in floors)
        {
            if (!IsOpen(y) && !(habit != Habit.Dawdler && liked.Contains(y)) && floors.Any(other => IsOpen(other) && FindPlace(model, other) != null)) continue;
            if (!OpenUpTo(y)) continue;
            if (FindPlace(model, y) is not int x || Map.PriceOf(model.build_cost_, y) + Reserve / 2 > Money) continue;
            Build(model, x, y);
            return true;
        }
        return false;
    }

    static bool IsOpen(int y) => y == Ground || Enumerable.Range(0, Columns).Any(x => Reached(x, y));

    /// <summary>Beside or on what people reach already, and never in the shaft's column.</summary>
    int? FindPlace(ChipModel model, int y)
    {
        for (int x = 0; x + model.size_yoko_ <= Columns; x++)
        {
            if (x <= ShaftColumn && ShaftColumn < x + model.size_yoko_) continue;
            if (y != Ground && !Enumerable.Range(x - 1, model.size_yoko_ + 2).Any(column => Reached(column, y))) continue;
            if (Screen.ChPutTenant(model, x, y, false)) return x;
        }
        return null;
    }

    /// <summary>A first piece of corridor there, and stairs to it.</summary>
    bool OpenUpTo(int y)
    {
        for (int row = Ground; row != y;)
        {
            int next = row + Math.Sign(y - row);
            if (!IsOpen(next) && !OpenFloor(row, next)) return false;
            row = next;
        }
        return true;
    }

    bool OpenFloor(int from, int to)
    {
        int lower = Math.Min(from, to);
        var stairs = Data.chipModels_K_[Stairs];
        if (Map.PriceOf(2, to) + Map.PriceOf(stairs.build_cost_, lower) + Reserve / 2 > Money) return false;
        // Away from each other, so that people cross the floor.
        var columns = Enumerable.Range(0, Columns).OrderBy(x => to % 2 == 0 ? x : -x);
        foreach (int x in columns)
        {
            if (x == ShaftColumn || !Reached(x, from) || Cell(x, from).chip_tenant?.type_ == Tenant.TYPE_ENTRANCE) continue;
            if (!Screen.ChPutRoute(Data.chipModels_K_[Corridor], x, to, x, to, false)) continue;
            if (Cell(x, lower).chip_step != null || Cell(x, to).chip_step != null || Cell(x, from).chip_step != null) continue;
            Lay(x, to, x, to);
            if (!Screen.ChPutTenant(stairs, x, lower, false)) continue;
            Screen.step_direct = to % 2;
            Build(stairs, x, lower);
            return IsOpen(to);
        }
        return false;
    }

    void Lay(int x, int y, int endX, int endY, int id = Corridor)
    {
        var model = Data.chipModels_K_[id];
        int cost = Building.PriceOf(model, x, y, endX, endY);
        Building.Lay(model, x, y, endX, endY);
        Pay(cost, Purpose.Ways);
    }

    void Build(ChipModel model, int x, int y)
    {
        int price = Map.PriceOf(model.build_cost_, y);
        Screen.buildNo_ = model.id_;
        Screen.Proc_build(model, x, y, price);
        spent[model.type_ == Tenant.TYPE_STAIR ? Purpose.Ways : Purpose.Shops] += price;
        TestForm.state_ = TestForm.STATE_MAIN;
        Screen.ClearTenantRect();
    }

    /// <summary>A lift through all floors that people reach, and a corridor to it on each.</summary>
    void BuildShaft()
    {
        if (!Store.chipModel_find[Elevator]) return;
        int top = Ground;
        while (top + 1 < Ground + PlayerData.now_FNum && IsOpen(top + 1)) top++;
        int bottom = Ground;
        while (bottom > Ground - PlayerData.now_BFNum && IsOpen(bottom - 1)) bottom--;
        if (top - bottom < 4 || Cell(ShaftColumn, top).chip_tenant?.type_ == Tenant.TYPE_ELEVATOR && Cell(ShaftColumn, bottom).chip_tenant?.type_ == Tenant.TYPE_ELEVATOR) return;
        var model = Data.chipModels_K_[Elevator];
        for (int y = bottom; y <= top; y++)
        {
            if (Cell(ShaftColumn, y).chip_tenant?.type_ == Tenant.TYPE_ELEVATOR) continue;
            if (Map.GetInstance().PriceOf(model, ShaftColumn, y, ShaftColumn, y) + Reserve > Money) return;
            if (!Screen.ChPutRoute(model, ShaftColumn, y, ShaftColumn, y, false)) return;
            // The gap between the floor and the shaft.
            int near = Enumerable.Range(0, Columns).Where(x => Reached(x, y)).DefaultIfEmpty(-1).MinBy(x => Math.Abs(x - ShaftColumn));
            if (near < 0) return;
            if (Math.Abs(near - ShaftColumn) > 1)
            {
                int next = ShaftColumn + Math.Sign(near - ShaftColumn), end = near + Math.Sign(ShaftColumn - near);
                if (Map.GetInstance().PriceOf(Data.chipModels_K_[Corridor], next, y, end, y) + Reserve > Money) return;
                Lay(next, y, end, y);
            }
            Lay(ShaftColumn, y, ShaftColumn, y, Elevator);
        }
    }

    /// <summary>A shop that has cost more than it brought for a year, and that nobody waits for, goes.</summary>
    void Prune(int most)
    {
        if (Clock[AppData.SAVEI_MONTH] != 2 && habit != Habit.Careless) return;
        foreach (var shop in Store.tenantData_v.Where(shop => !IsEquipment(shop) && Months(shop) >= 12 && Earned(shop) < 0).OrderBy(Earned).ToArray())
        {
            if (most-- <= 0 || Store.tenantData_v.Count <= GoalShops()) return;
            var model = ModelOf(shop);
            // One of each stays: people and plans of the town ask for them.
            if (habit != Habit.Careless && Count(model) < 2) continue;
            if (Seekers(model) == 0) TearDown(shop);
        }
    }
}
