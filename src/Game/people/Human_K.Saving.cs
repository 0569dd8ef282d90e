/*
 * Saves and restores one person through two shared field lists, Begin and Rest: a RecordFields
 * made on an output stream writes the fields passed by ref, one made on an input stream fills
 * them. Scripts and route points, whose lengths vary, go between the lists. Both directions must
 * keep the same order, since nothing in the record names its fields.
 */
namespace game_lumo;

// The person's record in a saved game, in this order, big-endian.
public partial class Human_K
{
    public void Serialize(OutputStream os)
    {
        Begin(new(os));
        AppData.SerializeScripts(os, script_);
        StreamUtil.WriteShort(os, route_data.Size());
        foreach (int[] point in route_data) new RecordFields(os).Shorts(point);
        Rest(new(os));
        jamp_obj.Serialize(os);
    }

    public void Deserialize(InputStream stream)
    {
        Begin(new(stream));
        script_ = AppData.DeserializeScripts(stream);
        // Points left from before would otherwise stay ahead of the loaded ones.
        route_data.RemoveAllElements();
        for (int points = StreamUtil.ReadShort(stream); points > 0; points--)
        {
            int[] point = new int[3];
            new RecordFields(stream).Shorts(point);
            route_data.AddElement(point);
        }
        Rest(new(stream));
        jamp_obj.Deserialize(stream);
        // The record holds only the customer's index, so the reference is looked up again, after
        // Rest has read c_data_id.
        c_data = apdat_.customer[c_data_id];
    }

    void Begin(RecordFields fields)
    {
        fields.Short(ref flg_exist, 0, 1);
        // The range is this person's present id alone, so the id must be set before loading.
        fields.Short(ref id, id, id);
        fields.Int(ref frame);
    }

    void Rest(RecordFields fields)
    {
        foreach (Vector3D vector in Vectors) vector.Fields(fields);
        fields.Int(ref flg_anime);
        fields.Short(ref cnt_anime);
        fields.Int(ref flg_move);
        fields.Short(ref seb_id, -1, 1);
        fields.Short(ref img_id, -1);
        fields.Short(ref floor_number, -1, Map.FLOOR_MAX);
        Address(fields, address);
        Address(fields, goal_address);
        fields.Short(ref goal_tenantId, -1, apdat_.chipModels_K_.Length - 1);
        fields.Short(ref wait_elevatorOut);
        fields.Short(ref item_bag);
        fields.Short(ref mpoint_index);
        fields.Short(ref entrance_direct);
        fields.Short(ref c_data_id, 0, apdat_.customer.Length - 1);
        fields.Short(ref clerk_id, -1, apdat_.clerk.Length - 1);
        fields.Short(ref clerk_afterActBonus);
        fields.Short(ref inTenant_buyNum, 0, inTenant_buyList.Length);
        fields.Shorts(inTenant_buyList);
        // Counts the filled entries, so it may equal the length when the list is full.
        fields.Short(ref inTenant_buyIndex, 0, inTenant_buyList.Length);
        fields.Short(ref hashigo_cnt);
        fields.Short(ref hashigo_useCommonFlor);
    }

    /// <summary>People may be just outside the grid.</summary>
    static void Address(RecordFields fields, int[] address)
    {
        fields.Short(ref address[0], -1, Map.HOUSENUMBER_MAX);
        fields.Short(ref address[1], -1, Map.FLOOR_MAX);
    }

    /// <summary>
    /// The order here is the order in the record.
    /// </summary>
    Vector3D[] Vectors => [pos, old_pos, g_pos, screen_pos, v, a, elevatorOut_pos];
}
