namespace data_lumo;

// Skills: services that the player holds as goods and puts into any slot of any shop. They lie where the shop's own
// services lie, so whoever fills or empties a slot asks here, and no copy is lost or doubled.
public partial class TenantData
{
    /// <summary>A service that the shop has learned stays its own: there is no copy of it to hold.</summary>
    bool IsOwn(int slot, int service) => service == Model.service_id[slot] && IsReleased(slot);

    /// <summary>Empties a slot. A skill in it goes back to the player.</summary>
    public void TakeSkill(int slot)
    {
        int service = service_id[slot];
        if (service != -1 && !IsOwn(slot, service)) p_data.item_numHave[service]++;
        service_id[slot] = -1;
    }

    /// <summary>The slot's switch stays as it is.</summary>
    public void PutSkill(int slot, int skill)
    {
        TakeSkill(slot);
        if (!IsOwn(slot, skill)) p_data.item_numHave[skill]--;
        service_id[slot] = skill;
    }
}
